#include "runtime/display/clip.h"

#include "runtime/core/log.h"
#include "runtime/display/art.h"
#include "runtime/display/art_class.h"
#include "runtime/display/shape.h"
#include "runtime/display/stand_in_art.h"
#include "runtime/time/loop.h"

struct Clip::Placed {
  struct Place {
    double x, y, scaleX, scaleY, rotation, skew;
    explicit Place(const Node& n)
        : x(n.x), y(n.y), scaleX(n.scaleX), scaleY(n.scaleY), rotation(n.rotation), skew(n.skew) {}
    bool operator==(const Place&) const = default;
  };
  Weak<Node> node;
  Ref<Node> resting;  // keeps the child alive during frames in which it isn't in the display tree
  bool made = false;
  bool taken = false;        // code has wrapped or removed the child, so the timeline no longer changes it
  std::optional<Place> put;  // where the timeline last placed the child; if the child is elsewhere, code has moved it
  double alpha = 1;          // the alpha that the timeline last set
};

namespace {
// Returns the matrix from a text's anchor to the upper left corner of its field. The anchor is the start, the middle or
// the end of the first line, depending on the alignment.
Matrix corner(const TextField& field) {
  auto align = field.baseFormat().align.value_or("left");
  double begin = align == "center" ? 0.5 : align == "right" ? 1 : 0;
  return {1, 0, 0, 1, (begin - 0.5) * 2 * TextField::GUTTER - begin * field.width(), -field.baseline()};
}

std::string translated(const std::string& written) { return Clip::translate ? Clip::translate(written) : written; }
}  // namespace

// Advances all clips that have a timeline, the oldest first.
struct ClipPlayer {
  static std::vector<Clip*>& all() {
    static auto& clips = *new std::vector<Clip*>();  // never freed, because it must outlive every clip
    return clips;
  }
  static void add(Clip* clip) {
    Loop::at(Loop::CLIPS).add(on<&ClipPlayer::step>());
    all().push_back(clip);
  }
  static void remove(Clip* clip) {
    auto at = std::find(all().rbegin(), all().rend(), clip);
    if (at != all().rend()) *at = nullptr;
  }
  static void step() {
    for (size_t i = 0, count = all().size(); i < count; ++i) {
      if (!all()[i]) continue;
      auto clip = refTo(all()[i]);
      try {
        clip->advance();
      } catch (const std::exception& failure) {
        logFailure(failure);
      }
    }
    std::erase(all(), nullptr);
  }
};

Clip::Clip(Ref<const ArtClass> art) : art_(std::move(art)) {}

Clip::~Clip() {
  if (moves()) ClipPlayer::remove(this);
}

void Clip::created() {
  Container::created();
  if (!art_) return;
  placed_.resize(art_->children.size());
  show(1);
  if (moves()) ClipPlayer::add(this);
}

bool Clip::moves() const { return art_ && (art_->frames > 1 || !art_->marks.empty()); }

int Clip::totalFrames() const { return art_ ? art_->frames : 1; }

const std::vector<FrameLabel>& Clip::labels() const {
  static const std::vector<FrameLabel> none;
  return art_ ? art_->labels : none;
}

std::string Clip::currentFrameLabel() const {
  for (auto& label : labels())
    if (label.frame == frame_) return label.name;
  return {};
}

void Clip::play() { playing_ = true; }
void Clip::stop() { playing_ = false; }

void Clip::gotoAndStop(int frame) {
  playing_ = false;
  go(frame);
}

void Clip::gotoAndPlay(int frame) {
  playing_ = true;
  go(frame);
}

void Clip::nextFrame() { gotoAndStop(frame_ + 1); }

void Clip::gotoAndStop(const std::string& label) {
  if (int frame = frameOf(label)) gotoAndStop(frame);
}

void Clip::gotoAndPlay(const std::string& label) {
  if (int frame = frameOf(label)) gotoAndPlay(frame);
}

int Clip::frameOf(const std::string& label) const {
  for (auto& one : labels())
    if (one.name == label) return one.frame;
  logLine(art_ && !art_->name.empty() ? art_->name : name, "has no frame label", label);
  return 0;
}

void Clip::go(int frame) {
  frame = std::clamp(frame, 1, totalFrames());
  if (frame == frame_) return;
  arrived_ = true;
  show(frame);
}

void Clip::caption(const std::string& text) {
  caption_ = text;
  if (!art_) return;
  for (size_t i = 0; i < placed_.size(); ++i)
    if (art_->children[i].text && art_->children[i].name == CAPTION)
      if (auto field =
              std::dynamic_pointer_cast<TextField>(placed_[i].resting ? placed_[i].resting : placed_[i].node.lock()))
        field->text(text);
}

// ---- the timeline ----------------------------------------------------------------------------------------------

void Clip::advance() {
  if (!stage() && !hasEventListener(Event::ENTER_FRAME)) return;
  if (arrived_) {
    announce();
    if (arrived_) return;  // a listener has changed the frame
  }
  if (!playing_ || art_->frames == 1) return;
  int next = frame_ == art_->frames ? 1 : frame_ + 1;
  for (auto& loop : art_->loops)
    if (loop.last == frame_) next = loop.first;
  if (next == frame_) return;
  show(next);
  announce();
}

void Clip::announce() {
  arrived_ = false;
  int here = frame_;
  auto& marks = art_->marks;
  for (auto& mark : marks)
    if (mark.frame == here && mark.signal.empty()) playing_ = false;
  for (auto& mark : marks)
    if (mark.frame == here && !mark.signal.empty() && frame_ == here && !arrived_) dispatchEvent(mark.signal);
}

void Clip::show(int frame) {
  frame_ = frame;
  // Uses frame_ instead of `frame`, because listeners that run during this loop may change the frame.
  for (size_t i = 0; i < placed_.size(); ++i) {
    auto& child = art_->children[i];
    auto& placed = placed_[i];
    if (placed.taken) continue;
    bool wanted = child.on(frame_);
    auto node = placed.resting ? placed.resting : placed.node.lock();
    if (!placed.made) {
      if (!wanted) continue;
      placed.made = true;
      placed.node = node = make(child);
      if (node) addChildAt(node, above(i));
    } else if (!placed.resting && (!node || node->parent() != this)) {
      placed.taken = true;
      continue;
    } else if (placed.resting && wanted) {
      placed.resting = nullptr;
      addChildAt(node, above(i));
      if (auto clip = dynamic_cast<Clip*>(node.get())) clip->gotoAndPlay(1);
    } else if (!placed.resting && !wanted) {
      placed.resting = node;
      removeChild(node);
      continue;
    }
    if (node && wanted) place(child, placed, *node);
  }
  for (size_t i = 0; i < placed_.size(); ++i) {
    int mask = art_->children[i].mask;
    if (mask < 0) continue;
    auto node = placed_[i].node.lock();
    if (node && !placed_[i].taken && !node->mask()) node->mask(placed_[size_t(mask)].node.lock());
  }
}

void Clip::place(const ArtChild& child, Placed& placed, Node& node) {
  if (placed.put && child.keys.empty()) return;
  auto key = child.at(frame_);
  if (!placed.put || *placed.put == Placed::Place(node)) {
    Matrix m = child.keys.empty() ? child.matrix : child.matrix * key.matrix();
    node.matrix(child.text ? m * corner(static_cast<TextField&>(node)) : m);
    if (!placed.put || placed.alpha == node.alpha) node.alpha = placed.alpha = child.alpha * key.alpha;
    placed.put.emplace(node);
  }
}

// Returns the index at which the child must be inserted: right above the nearest child that is drawn below it. Code may
// have wrapped that child in other nodes.
int Clip::above(size_t child) const {
  while (child-- > 0) {
    auto below = placed_[child].node.lock();
    const Node* node = placed_[child].resting ? nullptr : below.get();
    while (node && node->parent() != this) node = node->parent();
    if (node) return childIndex(node) + 1;
  }
  return 0;
}

Ref<Node> Clip::make(const ArtChild& child) const {
  Ref<Node> node;
  if (child.drawing) {
    auto shape = ::make<Shape>(child.drawing);
    shape->nineSlice = child.nineSlice;
    node = shape;
  } else if (child.text) {
    auto& text = *child.text;
    auto field = ::make<TextField>();
    field->baseFormat(text.format);
    field->edgeWidth = text.edgeWidth;
    field->edgeColour = text.edgeColour;
    field->input = field->takesTaps = text.input;  // taps on a label go to the node below it
    field->manyLines(text.wraps || text.text.find('\n') != text.text.npos);
    field->wraps(text.wraps);
    field->fits(!text.input);
    field->text(child.name == CAPTION ? caption_ : translated(text.text));
    if (text.width > 0)
      field->width(text.width);
    else
      field->autoSize(TextField::AutoSize::LEFT);
    if (text.width > 0) field->height(text.height > 0 ? text.height : field->textHeight() + 2 * TextField::GUTTER);
    node = field;
  } else {
    node = child.clip ? ::make<Clip>(child.clip) : std::dynamic_pointer_cast<Node>(Art::create(child.className));
    if (!node) node = StandInArt::forClass(child.className);
    if (auto clip = std::dynamic_pointer_cast<Clip>(node)) {
      if (!child.caption.empty()) clip->caption(translated(child.caption));
      if (int frame = std::atoi(child.start.c_str()))
        clip->gotoAndStop(frame);
      else if (!child.start.empty())
        clip->gotoAndStop(child.start);
    }
  }
  node->name = child.name;
  return node;
}
