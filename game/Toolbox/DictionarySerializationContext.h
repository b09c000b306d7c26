#pragma once
#include <nlohmann/json.hpp>
#include <typeindex>

#include "game/Core/Serialization/DictionarySerializer.h"

namespace vantor::toolbox {

using core::DictionarySerializer;

// The dictionary format, extended with a version, custom serializers for single types, and stacks.
class DictionarySerializationContext {
 public:
  using Data = DictionarySerializer::Data;

  int Version = 0;
  std::map<std::string, Value> Settings;  // for the serializers

  Data SerializeContext() const { return {{"version", Version}}; }
  void DeserializeContext(const Data& data) { Version = data.at("version"); }

  template <class T>
  void SetSerializer(std::function<Data(const T&)> write, std::function<T(const Data&)> read) {
    serializers[typeid(T)] = {[=](const void* value) { return write(*static_cast<const T*>(value)); },
                              [=](const Data& data, void* value) { *static_cast<T*>(value) = read(data); }};
  }

  template <class T>
  Data Serialize(const T& value) const {
    const auto own = serializers.find(typeid(T));
    return own == serializers.end() ? DictionarySerializer::Serialize(value) : own->second.Write(&value);
  }
  template <class T>
  T Deserialize(const Data& data) const {
    const auto own = serializers.find(typeid(T));
    if (own == serializers.end()) return DictionarySerializer::Deserialize<T>(data);
    T value{};
    own->second.Read(data, &value);
    return value;
  }
  template <class T>
  T TryDeserialize(const Data& data, const std::string& key, T otherwise = {}) const {
    return data.contains(key) ? Deserialize<T>(data[key]) : otherwise;
  }

  // A stack is a vector whose top is its back; it is written top first.
  template <class T>
  Data SerializeStack(const std::vector<T>& stack) const {
    return Serialize(std::vector<T>(stack.rbegin(), stack.rend()));
  }
  template <class T>
  std::vector<T> DeserializeStack(const Data& data) const {
    const auto topFirst = Deserialize<std::vector<T>>(data);
    return {topFirst.rbegin(), topFirst.rend()};
  }

 private:
  struct Serializer {
    std::function<Data(const void*)> Write;
    std::function<void(const Data&, void*)> Read;
  };
  std::map<std::type_index, Serializer> serializers;
};

// A copy of a described value and of everything that it owns.
template <class T>
T DeepCopy(const T& value) {
  return DictionarySerializer::Deserialize<T>(DictionarySerializer::Serialize(value));
}

}  // namespace vantor::toolbox
