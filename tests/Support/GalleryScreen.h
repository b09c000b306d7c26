#pragma once
#include "engine/Binding/Context.h"

namespace vantor::test {

struct GalleryPlayer : Context {
  Property<std::string> Name = std::string("Captain Robin");
  Property<int> Experience = 640, NextLevel = 1000, Level = 12;
  FIELDS(GalleryPlayer, BASE(Context), Name, Experience, NextLevel, Level)
};

struct GalleryVehicle : Context {
  GalleryVehicle() = default;
  GalleryVehicle(std::string name, std::string text, std::string picture, int price)
      : Name(name), Text(text), Picture(picture), Price(price) {}
  Property<std::string> Name, Text, Picture;
  Property<int> Price;
  Property<bool> CanBuy = true;
  FIELDS(GalleryVehicle, BASE(Context), Name, Text, Picture, Price, CanBuy)
};

// The model of the gallery's screens: everything that widgets can be bound to.
struct GalleryScreen : Context {
  GalleryScreen() {
    for (const char* language : {"English", "Deutsch", "Français"}) Languages.Add(language);
    Vehicles.Add(New<GalleryVehicle>("Ladder truck", "Rescues from high windows", "model/F_CAR_DL", 18000));
    Vehicles.Add(New<GalleryVehicle>("Fire engine", "Water for every fire", "model/F_CAR_RW", 12500));
    Vehicles.Add(New<GalleryVehicle>("Ambulance", "Two stretchers and a doctor", "model/R_CAR_RW", 9000));
    Vehicles.Add(New<GalleryVehicle>("Patrol car", "Fast and loud", "model/P_CAR_SW", 7000));
    Vehicles.Add(New<GalleryVehicle>("Crane truck", "Lifts what is in the way", "model/T_CAR_KF", 64000));
  }

  Property<Ptr<GalleryPlayer>> Player = New<GalleryPlayer>();
  Property<int> Credits = 48250, Diamonds = 315, Mails = 3, Missions = 2;
  Property<float> Sound = .7f, Music = .4f;
  Property<bool> Notifications = true, Vibration = false;
  Property<std::string> NewName = std::string("Big Red"), Language = std::string("English"), Title = std::string("Fire station");
  Property<bool> ShowsShop = true, ShowsOptions = false, IsOpen = true;
  Collection<Ptr<GalleryVehicle>> Vehicles;
  Collection<std::string> Languages;
  std::string log;

  void Show(const std::string& tab) {
    ShowsShop = tab == "Shop";
    ShowsOptions = tab == "Options";
  }
  void Buy(const Ptr<GalleryVehicle>& vehicle) {
    Credits = Credits - vehicle->Price;
    for (const auto& other : Vehicles) other->CanBuy = other->Price <= Credits;
  }
  void Note(const std::string& what) { log += what + " "; }
  void OnClose() { IsOpen = false; }
  FIELDS(GalleryScreen, BASE(Context), Player, Credits, Diamonds, Mails, Missions, Sound, Music, Notifications, Vibration, NewName,
         Language, Title, ShowsShop, ShowsOptions, IsOpen, Vehicles, Languages, Show, Buy, Note, OnClose)
};

}  // namespace vantor::test
