/*
 * Picks the program file of the edition, creates the registered program that the file's "entry"
 * names, and has it start when it is added to the stage.
 */
#include "launcher/main_program.h"

#include "game/model/qel_center.h"

const char* MainProgram::fileName() {
  // The payment mode matters only for this one combination of platform and channel.
  if (QelCenter::platform != QelCenter::PLATFORM_ANDROID || QelCenter::channel != QelCenter::CHANNEL_HALVERN)
    return PLAIN;
  return QelCenter::payMode == "mycard" ? MYCARD : QelCenter::payMode == "alipay" ? ALIPAY : PLAIN;
}

Ref<MainProgram> MainProgram::fromBytes(const std::string& bytes) {
  auto program = Makers<MainProgram, std::string>::make(Value::parse(bytes, fileName())["entry"].text());
  if (!program) throw std::runtime_error(fileName());
  return program;
}

void MainProgram::created() {
  Container::created();
  addEventListener(Event::ADDED_TO_STAGE, on<&MainProgram::start>(this));
}
