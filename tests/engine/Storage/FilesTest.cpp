#include <gmock/gmock.h>

#include <fstream>

#include "engine/Core/Errors.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Resources.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::engine {

using testing::ElementsAre;
using testing::Optional;

struct FilesTest : testing::Test {
  TemporaryFolder folder;
  Files files{folder.Path / "data"};
};

TEST_F(FilesTest, KeepsWhatIsWritten) {
  const std::string bytes("a\0\r\n\xff", 5);
  EXPECT_FALSE(files.Read("registry_b"));
  files.Write("registry_b", "something longer");
  files.Write("registry_b", bytes);
  files.Write("registry_a", "");
  files.Write("deep/er/registry_c", "c");
  files.Append("log", "one\n");
  files.Append("log", "two\n");

  EXPECT_THAT(files.Read("registry_b"), Optional(bytes));
  EXPECT_THAT(files.Read("registry_a"), Optional(std::string()));
  EXPECT_THAT(files.Read("deep/er/registry_c"), Optional(std::string("c")));
  EXPECT_THAT(files.Read("log"), Optional(std::string("one\ntwo\n")));
  EXPECT_THAT(files.List("registry_"), ElementsAre("registry_a", "registry_b"));
  EXPECT_THAT(files.List(), ElementsAre("log", "registry_a", "registry_b"));

  files.Delete("registry_a");
  files.Delete("registry_a");
  EXPECT_FALSE(files.Exists("registry_a"));
}

TEST_F(FilesTest, NeverLeavesItsFolder) {
  files.Write("inside", "x");
  std::ofstream(folder.Path / "secret") << "secret";
  std::filesystem::create_symlink(folder.Path / "secret", files.GetRoot() / "link");
  std::filesystem::create_symlink(folder.Path, files.GetRoot() / "up");
  std::filesystem::create_symlink(folder.Path / "later", files.GetRoot() / "dangling");

  const auto absolute = (folder.Path / "secret").string();
  for (const std::string path : {"../secret", absolute.c_str(), "link", "up/secret", "x/../../secret", "dangling", "", "."}) {
    EXPECT_FALSE(files.Read(path)) << path;
    EXPECT_THROW(files.Write(path, "changed"), ArgumentError) << path;
    EXPECT_THROW(files.Append(path, "changed"), ArgumentError) << path;
    EXPECT_THROW(files.Delete(path), ArgumentError) << path;
  }
  EXPECT_THAT(Files(folder.Path).Read("secret"), Optional(std::string("secret")));
}

TEST_F(FilesTest, AFailedWriteLeavesTheOldContent) {
  files.Write("state", "old");
  std::filesystem::create_directories(files.GetRoot() / "folder/full");
  EXPECT_THROW(files.Write("folder", "new"), Error);
  EXPECT_THAT(files.List(), ElementsAre("state"));

  files.RenameDamaged("state");
  EXPECT_FALSE(files.Exists("state"));
  EXPECT_THAT(files.Read("state.damaged"), Optional(std::string("old")));
}

TEST_F(FilesTest, ResourcesAreNamedWithOrWithoutExtension) {
  for (const char* path : {"Texts/English.txt", "Texts/English.old.txt", "Texts/English-US.txt", "Texts/English.d/More.txt", "Texts/Plain",
                           "Icons/Fire.png", "Icons/Fire.xml"})
    files.Write(path, path);
  std::ofstream(folder.Path / "secret.txt") << "secret";
  std::filesystem::create_symlink(folder.Path / "secret.txt", files.GetRoot() / "link.txt");
  Resources::SetRoot(files.GetRoot());

  EXPECT_THAT(Resources::Read("Texts/English"), Optional(std::string("Texts/English.txt")));
  EXPECT_THAT(Resources::Read("Texts/English.txt"), Optional(std::string("Texts/English.txt")));
  EXPECT_THAT(Resources::Read("Texts/English.old"), Optional(std::string("Texts/English.old.txt")));
  EXPECT_THAT(Resources::Read("Texts/Plain"), Optional(std::string("Texts/Plain")));
  EXPECT_THAT(Resources::Read("Icons/Fire"), Optional(std::string("Icons/Fire.png")));
  EXPECT_THAT(Resources::Find("Icons/Fire.xml"), Optional(files.GetRoot() / "Icons/Fire.xml"));
  for (const std::string name : {"Texts", "Texts/", "Texts/Eng", "", "../secret", "link", "Texts/../Texts/Plain", "/etc/passwd"})
    EXPECT_FALSE(Resources::Exists(name)) << name;

  EXPECT_THAT(Resources::List("Icons/"), ElementsAre("Icons/Fire.png", "Icons/Fire.xml"));
  EXPECT_THAT(Resources::List("Icon"), ElementsAre());
}

}  // namespace vantor::engine
