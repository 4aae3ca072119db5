/*
 * Copies values between the fields of an object and the labels of a UI, paired by name: "score"
 * belongs to "text_score". Both directions skip a name without an error if either side lacks a
 * usable field.
 */
#include <cmath>

#include "runtime/core/mapper.h"
#include "runtime/text/text_field.h"

static Ref<TextField> labelNamed(IFields& ui, const std::string& name) {
  auto map = fieldsOf(ui);
  auto field = map.find("text_" + name);
  // The cast gives null for a field that holds something other than a TextField, so callers need
  // just one check.
  return field && field->type->get ? std::dynamic_pointer_cast<TextField>(field->type->get(field->at)) : nullptr;
}

void Mapper::mapObjectToTextField(IFields& ui, IFields& obj, const std::vector<std::string>& names) {
  auto map = fieldsOf(obj);
  for (auto& name : names) {
    auto field = map.find(name);
    auto text = labelNamed(ui, name);
    if (field && field->type->write && text) text->text(field->type->write(field->at).text());
  }
}

void Mapper::mapTextFieldToObject(IFields& obj, IFields& ui, const std::vector<std::string>& names, int type) {
  auto map = fieldsOf(obj);
  for (auto& name : names) {
    auto field = map.find(name);
    auto text = labelNamed(ui, name);
    if (!field || !field->type->read || !text) continue;
    Value typed = text->text();
    field->type->read(field->at, type == AS_NUMBER ? Value(typed.num(NAN))
                                 : type == AS_INT  ? Value(typed.whole())
                                                   : typed);
  }
}
