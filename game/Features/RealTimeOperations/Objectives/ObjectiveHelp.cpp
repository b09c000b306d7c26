/*
 * Fills the help page of an objective with the topics that fit its class.
 * Objective::InitHelpContext goes through a fixed list of kinds, and a kind that shares its class
 * with the objective's own adds its topics through one HelpWriter. The writer remembers the topic
 * begun last and appends units, paragraphs and screenshots to it in call order, so a Topic or Task
 * call has to come before them. The longer pages have functions of their own, the short ones are
 * chained in place.
 */
#include "game/Features/Help/Contexts/HelpEventContexts.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "game/Features/RealTimeOperations/Objectives/ObjectiveTypes.h"

namespace vantor::realtimeoperations {

namespace {

// Writes topics one after the other. Keys are given without the "Vantor_" with which they all begin.
class HelpWriter {
 public:
  explicit HelpWriter(help::HelpObjectiveContext& page) : page(page) {}

  // The topic joins the page while it is still empty. Later calls fill it through the same pointer
  // until the next Topic call replaces it.
  HelpWriter& Topic(const std::string& title) {
    topic = New<help::HelpTopicContext>();
    topic->Title = "Vantor_" + title;
    page.Topics.Add(topic);
    return *this;
  }
  HelpWriter& Unit(const std::string& typeId) {
    Add<help::HelpAppropriateUnitsContext>().UnitTypeIds.Add(typeId);
    return *this;
  }
  // An empty title leaves the paragraph without a heading; a bare "Vantor_" would be a key of its
  // own.
  HelpWriter& Paragraph(const std::string& title, const std::string& text) {
    auto& paragraph = Add<help::HelpParagraphContext>();
    if (!title.empty()) paragraph.Title = "Vantor_" + title;
    paragraph.Text = "Vantor_" + text;
    return *this;
  }
  // The text key is derived from the title key: CUTWRECKS_TOPIC_02 gets the text
  // Vantor_CUTWRECKS_TOPIC_02_DESCRIPTION_01.
  HelpWriter& Paragraph(const std::string& title) { return Paragraph(title, title + "_DESCRIPTION_01"); }
  // Unlike titles and texts, the id gets no prefix, so an id that begins with "Vantor_" has to be
  // passed in full.
  HelpWriter& Screenshot(const std::string& id) {
    Add<help::HelpScreenshotContext>().Id = id;
    return *this;
  }
  // DEFUSE becomes the topic Vantor_DEFUSE_TOPIC_01 with the unit first, then an untitled
  // paragraph with the text Vantor_DEFUSE_TOPIC_01_DESCRIPTION_01.
  HelpWriter& Task(const std::string& name, const std::string& unitTypeId) {
    return Topic(name + "_TOPIC_01").Unit(unitTypeId).Paragraph("", name + "_TOPIC_01_DESCRIPTION_01");
  }

 private:
  template <class T>
  T& Add() {
    const auto content = New<T>();
    topic->Contents.Add(content);
    return *content;
  }

  help::HelpObjectiveContext& page;
  Ptr<help::HelpTopicContext> topic;
};

void WriteFireHelp(HelpWriter& help) {
  help.Topic("FIREFIGHTING_TOPIC_01").Unit("F_PERS_FWM");
  help.Paragraph("", "FIREFIGHTING_TOPIC_01_TITEL_01_DESCRIPTION_01").Screenshot("EXTINGUISHFIRE");
  help.Paragraph("FIREFIGHTING_TOPIC_01_TITEL_02").Screenshot("Vantor_HELPSCREEN_COOLING_OBJECTS");
  // No Topic call comes in between, so these paragraphs still belong to the first topic in spite
  // of the TOPIC_02 in their keys.
  help.Paragraph("FIREFIGHTING_TOPIC_02_TITEL_01").Screenshot("Vantor_HELPSCREEN_FIRESPREAD");
  help.Paragraph("FIREFIGHTING_TOPIC_02_TITEL_02").Screenshot("Vantor_HELPSCREEN_COOLING");
  help.Topic("FIREFIGHTING_TOPIC_03");
  // Both keys are given because the text key does not follow from the title; the short form would
  // append a second _DESCRIPTION_01.
  help.Paragraph("FIREFIGHTING_TOPIC_03_DESCRIPTION_01", "FIREFIGHTING_TOPIC_03_TITEL_01_DESCRIPTION_01");
  help.Screenshot("Vantor_HELPSCREEN_CONCENTRATEDEXTINGUISHING");
  help.Topic("FIREFIGHTING_TOPIC_04").Paragraph("FIREFIGHTING_TOPIC_04_TITEL_01").Screenshot("Vantor_HELPSCREEN_FIREDAMAGE");
}

void WriteInjuryHelp(HelpWriter& help) {
  help.Topic("TREATINJURED_TOPIC_01").Unit("R_PERS_DOC");
  help.Paragraph("TREATINJURED_TOPIC_01_TITEL_01").Screenshot("Vantor_HELPSCREEN_HEAL");
  help.Topic("TREATINJURED_TOPIC_02").Unit("R_PERS_SAN");
  help.Paragraph("TREATINJURED_TOPIC_02_TITEL_01").Screenshot("Vantor_HELPSCREEN_PATIENT_TRANSPORT");
  help.Topic("TIPPS").Paragraph("TREATINJURED_TOPIC_03_TITEL_01").Paragraph("TREATINJURED_TOPIC_04_TITEL_01");
  help.Topic("TREATINJURED_TOPIC_05_TITEL_01").Paragraph("", "TREATINJURED_TOPIC_05_TITEL_01_DESCRIPTION_01");
}

void WriteTrappedPersonHelp(HelpWriter& help) {
  help.Task("CUTWRECKS", "F_PERS_FWM").Screenshot("CUTWRECKS");
  help.Paragraph("CUTWRECKS_TOPIC_02").Screenshot("EXPLODINGWRECKS");
}

}  // namespace

void Objective::InitHelpContext(help::HelpObjectiveContext& page) const {
  using enum ObjectivesKind;
  // Compares classes instead of kinds, so DefectGas gets the topics of Defect and MissingGangster
  // those of MissingPerson. The kinds asked for below all have different classes, so at most one
  // of the lines applies, and a kind without a class, such as Decoration, adds nothing.
  const auto is = [&](ObjectivesKind other) { return ObjectiveTypes::HaveSameClass(kind, other); };
  HelpWriter help(page);
  if (is(ObjectFire)) WriteFireHelp(help);
  if (is(Injured)) WriteInjuryHelp(help);
  if (is(TrapPerson)) WriteTrappedPersonHelp(help);
  if (is(Defect)) help.Task("DEFECT", "T_PERS_ING").Screenshot("DEFECT");
  if (is(Bomb)) help.Task("DEFUSE", "T_PERS_ING").Screenshot("DEFUSE");
  if (is(Gaper)) help.Task("SENDAWAYGAPER", "P_PERS_POL").Screenshot("GAPER");
  if (is(MissingPerson)) help.Task("DOGTRACK", "R_PERS_DOG").Screenshot("DOGTRACK");
  if (is(Gangster)) help.Task("UNARMEDCRIMINALS", "P_PERS_POL").Screenshot("ARRESTCRIMINALS").Screenshot("MULTIPLECRIMINALS");
  if (is(Terrorist)) help.Task("ARMEDCRIMINALS", "P_PERS_SEK").Screenshot("ARRESTCRIMINALS").Screenshot("MULTIPLECRIMINALS");
  if (is(RescueDrowningPerson)) help.Task("RESCUEDROWNING", "R_CAR_RB").Screenshot("RESCUEDROWNING");
  if (is(TowCar)) help.Task("WRECKS", "T_CAR_AW").Screenshot("WRECKS");
  if (is(BHRescue)) help.Task("BHRESCUE", "T_CAR_BH").Screenshot("BHRESCUE");
  if (is(Burried)) help.Task("LIFTOBJECT", "T_CAR_KF").Screenshot("LIFTDEBRIS");
  // Task always builds _TOPIC_01 keys, which the buried targets above already use, so this second
  // topic is written out.
  if (is(RescueWreck)) {
    help.Topic("LIFTOBJECT_TOPIC_02").Unit("T_CAR_KF").Paragraph("", "LIFTOBJECT_TOPIC_02_DESCRIPTION_01").Screenshot("LIFTWRECK");
  }
  if (is(WindowPerson)) help.Task("HOUSERESCUE", "F_CAR_DL");
  if (is(CutFence)) help.Task("CUTFENCE", "F_PERS_FWM");
}

}  // namespace vantor::realtimeoperations
