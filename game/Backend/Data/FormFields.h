#pragma once
#include "engine/Net/HttpCall.h"

namespace vantor::backend {

// The fields of a request as the server reads them: numbers in decimal, flags as "1" and "0", lists joined by ",".
//   FormFields{{"item_id", 7}, {"r", "n"}}
class FormFields : public HttpFields {
 public:
  struct Text : std::string {
    Text(std::string text) : std::string(std::move(text)) {}
    Text(const char* text) : std::string(text) {}
    Text(bool flag) : std::string(flag ? "1" : "0") {}
    Text(int number) : std::string(std::to_string(number)) {}
    Text(int64_t number) : std::string(std::to_string(number)) {}
    template <class T>
    Text(const std::vector<T>& list) {
      for (const auto& element : list) *this += (&element == &list.front() ? "" : ",") + Text(element);
    }
  };

  FormFields() = default;
  FormFields(std::initializer_list<std::pair<const char*, Text>> fields) : HttpFields(fields.begin(), fields.end()) {}

  void Add(const char* name, Text value) { emplace_back(name, std::move(value)); }
};

}  // namespace vantor::backend
