/*
 * Starts resource queues and connects them to what the player sees. load() and loadTeam() give
 * each caller a separate queue and show errors in an alert unless a callback is passed.
 * loadWhenStart() also keeps its queue, its progress text and the caller's success callback as
 * members, because showProgress(), showError() and startCompleted() need them while the files
 * arrive.
 */
#include "ui/resources/loader_center.h"

#include "framework/display/app_layer.h"
#include "framework/display/stage_locator.h"
#include "runtime/display/filter.h"
#include "runtime/text/text_field.h"
#include "ui/popups/alert.h"
#include "ui/resources/config_manager.h"
#include "ui/texts/figures.h"

static void showErrorMessage(ErrorEvent& error) { Alert::showMsg(error.text); }

Ref<ResourceLoader> LoaderCenter::load(const std::vector<Ref<ResourceVo>>& list, const Callback<>& onSuccess,
                                       const Callback<>& onProgress, const ErrorCallback& onError) {
  auto loader = make<ResourceLoader>();
  loader->load(list, onSuccess, onProgress, onError ? onError : ErrorCallback(on<&showErrorMessage>()));
  return loader;
}
Ref<ResourceLoader> LoaderCenter::loadTeam(const std::string& team, const Callback<>& onSuccess,
                                           const Callback<>& onProgress, const ErrorCallback& onError) {
  return load(ConfigManager::getInstance()->getResourceTeam(team), onSuccess, onProgress, onError);
}

Ref<ResourceLoader> LoaderCenter::loadWhenStart(const Callback<>& onSuccess, const Callback<>& onProgress,
                                                const ErrorCallback& onError, const Ref<Container>& infoContainer,
                                                bool showLoading) {
  removeText();  // removes the progress text of an earlier attempt that failed
  // A caller with a progress callback gets no text. showError() then finds textf_ empty and falls
  // back to the alert.
  if (!onProgress) {
    textf_ = make<TextField>();
    textf_->width(450);
    textf_->height(100);
    TextFormat format;
    format.font = "Arial";
    format.size = 14;
    format.align = "center";
    format.colour = 0xFFFFFF;
    textf_->baseFormat(format);
    textf_->filters({Glow{.rgb = 0x333333, .blurX = 2, .blurY = 2, .strength = 7}});
    // With showLoading off the text still exists, hidden, so that showError() can reveal it.
    textf_->visible = showLoading;
    StageLocator::setSide(textf_);
    textf_->y += 20;
    (infoContainer ? infoContainer : AppLayer::app()->LAYER_TIP)->addChild(textf_);
  }
  // Must be set before load() below: if all start files are already loaded, startCompleted() runs
  // inside that call and takes this callback.
  onComplete_ = onSuccess;
  // Stored before loading starts, since showProgress() reads its numbers from rloader_.
  rloader_ = make<ResourceLoader>();
  rloader_->load(ConfigManager::getInstance()->getResourceWhenStart(), on<&LoaderCenter::startCompleted>(this),
                 onProgress ? onProgress : Callback<>(on<&LoaderCenter::showProgress>(this)),
                 onError ? onError : ErrorCallback(on<&LoaderCenter::showError>(this)));
  return rloader_;
}

void LoaderCenter::showProgress() {
  char share[16];
  // The loader reports a share from 0 to 1, so 0.256 is shown as 25.60%.
  snprintf(share, sizeof share, "%.2f", rloader_->loadedPercent() * 100);
  if (textf_)
    textf_->text("Loading..." + fraction(rloader_->filesLoaded(), rloader_->filesTotal()) + " (" + share + "%)");
}
void LoaderCenter::showError(ErrorEvent& error) {
  if (!textf_) return showErrorMessage(error);
  textf_->visible = true;
  textf_->text(error.text);
}

void LoaderCenter::removeText() {
  // textf_ is emptied first, so a repeated call does nothing.
  if (auto text = std::exchange(textf_, nullptr); text && text->parent()) text->parent()->removeChild(text);
}

void LoaderCenter::startCompleted() {
  removeText();
  // The member is cleared before the callback runs. A callback that calls loadWhenStart() again
  // can therefore store a new one without losing it afterwards.
  auto done = std::exchange(onComplete_, {});
  done();
}
