/*
 * Builds clips (ArtClass) from SVG drawings. SvgReader passes its calls to Work, where make()
 * walks through a root with element(). Neighbouring shapes collect in the Builder's run and become
 * one drawing; whatever needs a name, a timeline, a mask or a text becomes a child of its own. The
 * Context carries matrix and style downwards and is copied for each element. A class in another
 * size is read anew with a Stretched, which moves its points. Finished classes stay in `done`
 * until forget().
 */
#include "workshop/svg/svg_reader.h"

#include <map>
#include <set>

#include "runtime/display/art.h"
#include "runtime/pixels/rasters.h"
#include "workshop/svg/gradient.h"
#include "workshop/svg/path_data.h"
#include "workshop/svg/sheets.h"
#include "workshop/svg/style.h"
#include "workshop/svg/timeline.h"

namespace {

// The depth ends references that lead back to themselves. The count limits parts that use other
// parts many times, which multiplies the elements.
constexpr int MAX_DEPTH = 60, MAX_ELEMENTS = 60'000;
constexpr double MAX_SIZE = 8192;  // largest width and height of a drawing, in design pixels

// Draws a class in another size: the corners keep their size, and the middle is stretched.
struct Stretched {
  Rect box;
  Stretch x, y;  // for distances from the box's corner
  // The grid comes in the drawing's coordinates and is made relative to the box. The box must not
  // be empty, because its sizes are divisors; stretched() checks this.
  Stretched(const Rect& box, const Rect& grid, double width, double height)
      : box(box),
        x(0, box.width, grid.x - box.x, grid.right() - box.x, width / box.width),
        y(0, box.height, grid.y - box.y, grid.bottom() - box.y, height / box.height) {}
  Point operator()(Point p) const { return {box.x + x(p.x - box.x), box.y + y(p.y - box.y)}; }
};

struct Context {  // what an element inherits
  Matrix matrix;  // to the coordinates of the clip that is being built
  SvgStyle style;
  bool part = false;  // true inside a referenced part, where ids aren't names
  int depth = 0;
  const Stretched* stretch = nullptr;
  // These matrices lead from the coordinates of the clip to those of the stretched class, before and after stretching.
  Matrix drawn, placed;
  // Only the origin moves with the stretch; scale and rotation stay. A text or a nested class thus
  // keeps its size and follows its surroundings. The result is relative to the clip that is being
  // built, which may itself have been moved.
  Matrix place(const Matrix& m) const {  // returns the matrix of a child after stretching
    if (!stretch) return m;
    Matrix total = drawn * m;
    Point origin = (*stretch)({total.tx, total.ty});
    total.tx = origin.x;
    total.ty = origin.y;
    return placed.inverse() * total;
  }
};

struct Builder {  // builds a clip
  ArtClass art;
  std::shared_ptr<Drawing> run;  // neighbouring shapes, which flush() turns into one child

  void add(Outline outline) {
    if (!run) run = std::make_shared<Drawing>();
    run->outlines.push_back(std::move(outline));
  }
  // Has to run before a child is appended directly. Otherwise the shapes collected so far would
  // end up above that child instead of below it.
  void flush() {
    if (!run) return;
    ArtChild child;
    child.drawing = std::exchange(run, nullptr);
    art.children.push_back(std::move(child));
  }
};

// True if a child is no more than its content, matrix and alpha. Such a child can be merged with
// its surroundings, if the caller carries over matrix and alpha.
bool plain(const ArtChild& child) {
  return child.name.empty() && child.spans.empty() && child.keys.empty() && child.mask < 0 && !child.nineSlice;
}

}  // namespace

struct SvgReader::Work {
  explicit Work(const std::string& folder) : sheets(folder) {}

  SvgSheets sheets;
  // Finished classes under their file's name, so further names of a file lead to the same class.
  std::map<std::string, Ref<const ArtClass>> done;
  // Names of the classes that are being read at the moment; read() uses them to recognise a class
  // that contains itself.
  std::set<std::string> reading;
  pugi::xml_node latest;   // root of the last text that readText() has read
  pugi::xml_node drawing;  // root of the class that is being read
  int elements = 0;        // number of elements read for this class

  pugi::xml_node find(pugi::xml_node from, std::string_view reference) { return sheets.find(from, reference, drawing); }
  void fault(pugi::xml_node node, const std::string& what) { sheets.fault(node, what); }

  // True for ids that drawing programs create from an element's type and a number: "g12", "use39-6". They aren't names.
  static bool isGeneratedId(std::string_view id) {
    // Needs a known type in front and nothing but digits and hyphens from the first digit on.
    // "arm2" and "text2b" therefore remain names.
    auto digits = id.find_first_of("0123456789");
    if (digits == 0 || digits == id.npos || id.find_first_not_of("0123456789-", digits) != id.npos) return false;
    static constexpr std::string_view kinds[] = {"g",     "path",  "rect",    "circle",   "ellipse",
                                                 "line",  "image", "polygon", "polyline", "text",
                                                 "tspan", "use",   "svg",     "symbol",   "layer"};
    return std::ranges::find(kinds, id.substr(0, digits)) != std::end(kinds);
  }
  // An explicit name wins. The id serves only where `idIsName` allows it and no program has made
  // it up; otherwise the result is empty.
  static std::string nameOf(pugi::xml_node node, bool idIsName) {
    std::string name = node.attribute("name").value(), id = node.attribute("id").value();
    return !name.empty() || !idIsName || isGeneratedId(id) ? name : id;
  }

  Paint paint(const SvgColour& colour, double opacity, const SvgStyle& style, const Path& path) {
    if (colour.kind == SvgColour::NONE) return {};
    if (colour.kind == SvgColour::CURRENT) return Paint::solid(style.color, opacity);
    if (colour.kind == SvgColour::RGB) return Paint::solid(colour.rgb, opacity * colour.opacity);
    if (std::string_view spread = colour.gradient.attribute("spreadMethod").value(); !spread.empty() && spread != "pad")
      fault(colour.gradient, "gradients aren't repeated: give it more stops");
    // Calls length() just for its error messages. Without userSpaceOnUse the numbers are parts of
    // the shape's box, where percentages are fine.
    if (std::string_view(colour.gradient.attribute("gradientUnits").value()) == "userSpaceOnUse")
      for (auto name : {"x1", "y1", "x2", "y2", "cx", "cy", "r", "fx", "fy"}) length(colour.gradient, name);
    return readGradient(
        colour.gradient, [&](pugi::xml_node from, std::string_view reference) { return find(from, reference); },
        path.bounds(), style.color, opacity);
  }

  // ---- elements ------------------------------------------------------------------------------------------------

  double length(pugi::xml_node node, const char* name, double otherwise = 0) {
    // Reports other units but still returns the number, so one bad length doesn't remove the
    // shape.
    std::string_view value = node.attribute(name).value();
    if (!inPixels(value)) fault(node, std::string(name) + "=\"" + std::string(value) + "\": give lengths in px");
    return std::clamp(readLength(value, otherwise), -1e6, 1e6);
  }

  // Returns false only for an element that isn't a shape. A shape without extent gives true and an
  // empty path, which shape() ignores.
  bool readShape(pugi::xml_node node, Path& path) {
    std::string_view kind = node.name();
    auto number = [&](const char* name, double otherwise = 0) { return length(node, name, otherwise); };
    if (kind == "path") {
      if (!readPath(node.attribute("d").value(), path)) fault(node, "can't read all of this path");
    } else if (kind == "rect") {
      Rect r{number("x"), number("y"), number("width"), number("height")};
      // -1 marks a missing radius, which then takes the value of the other one: rx="5" alone
      // rounds by 5 both ways. If both are missing, the corners are square.
      double rx = number("rx", -1), ry = number("ry", -1);
      if (!r.empty()) path.rect(r, std::max(0.0, rx < 0 ? ry : rx), std::max(0.0, ry < 0 ? rx : ry));
    } else if (kind == "circle" || kind == "ellipse") {
      double r = number("r"), rx = kind == "circle" ? r : number("rx"), ry = kind == "circle" ? r : number("ry");
      if (rx > 0 && ry > 0) path.ellipse(number("cx"), number("cy"), rx, ry);
    } else if (kind == "line") {
      path.moveTo(number("x1"), number("y1")).lineTo(number("x2"), number("y2"));
    } else if (kind == "polygon" || kind == "polyline") {
      Point p;
      // A last coordinate without a partner is dropped.
      for (NumberList in(node.attribute("points").value()); in.next(p.x) && in.next(p.y);)
        path.steps.empty() ? path.moveTo(p.x, p.y) : path.lineTo(p.x, p.y);
      if (kind == "polygon" && !path.steps.empty()) path.close();
    } else {
      return false;
    }
    return true;
  }

  void shape(const Context& c, Path path, Builder& to) {
    if (path.empty() || c.style.hidden) return;
    auto& style = c.style;
    Outline o;
    o.matrix = c.matrix;
    o.strokeWidth = style.strokeWidth;
    if (c.stretch) {
      // Leads each point, handles included, to the coordinates of the class, stretches it there,
      // and leads it back into the clip. As c.matrix is then part of the points, the outline's own
      // matrix becomes the identity.
      Matrix back = c.placed.inverse(), there = c.drawn * c.matrix;
      for (auto& p : path.points) p = back * (*c.stretch)(there * p);
      // The matrix no longer scales the line, so its mean scale goes into the width: scale(2) has
      // the determinant 4 and doubles it. The stretch itself doesn't make lines thicker.
      o.strokeWidth *= std::sqrt(std::abs(c.matrix.determinant()));
      o.matrix = {};
    }
    // Comes after the stretching, because a gradient may depend on the bounds of the path.
    o.fill = paint(style.fill, style.fillOpacity, style, path);
    if (style.strokeWidth > 0 && style.strokeOpacity > 0)
      o.stroke = paint(style.stroke, style.strokeOpacity, style, path);
    if (o.fill.kind == Paint::NONE && o.stroke.kind == Paint::NONE) return;
    o.path = std::move(path);
    o.cap = style.cap;
    o.join = style.join;
    o.dashes = style.dashes;
    o.dashOffset = style.dashOffset;
    o.evenOdd = style.evenOdd;
    o.strokeFirst = style.strokeFirst;
    to.add(std::move(o));
  }

  void text(pugi::xml_node node, const Context& c, Builder& to) {
    if (c.style.hidden) return;
    auto result = std::make_shared<ArtText>();
    auto style = c.style;
    // NAN stands for "no line yet": collect() then begins no new line when the first y appears.
    double line = length(node, "y", NAN);
    // May replace `style` by that of the first tspan, so the format is filled in only afterwards.
    collect(node, style, line, result->text);
    if (style.fill.kind == SvgColour::GRADIENT) fault(node, "a text has one colour: convert it to paths");
    while (result->text.ends_with(' ')) result->text.pop_back();
    auto colour = [&](const SvgColour& from) { return from.kind == SvgColour::CURRENT ? style.color : from.rgb; };
    result->format.size = style.fontSize;
    result->format.bold = style.bold;
    result->format.colour = colour(style.fill);
    result->format.align = style.anchor == SvgStyle::MIDDLE ? "center"
                           : style.anchor == SvgStyle::END  ? "right"
                                                            : "left";
    if (style.letterSpacing != 0) result->format.letterSpacing = style.letterSpacing;
    if (style.stroke.kind != SvgColour::NONE && style.strokeWidth > 0) {
      result->edgeWidth = style.strokeWidth;
      result->edgeColour = colour(style.stroke);
    }
    // Some programs write the position only at the first tspan. If that is missing too, both
    // coordinates are 0.
    auto first = node.attribute("x") || node.attribute("y") ? node : node.child("tspan");
    Point at{length(first, "x"), length(first, "y")};
    result->width = std::clamp(length(node, "width"), 0.0, MAX_SIZE);
    result->height = std::clamp(length(node, "height"), 0.0, MAX_SIZE);
    // Only a box higher than two font sizes wraps: with size 16, a height of 40 does and 30
    // doesn't.
    result->wraps = result->height > style.fontSize * 2;
    result->input = node.attribute("input").as_bool();
    // The share of the width that lies left of the anchor.
    double begin = style.anchor == SvgStyle::MIDDLE ? 0.5 : style.anchor == SvgStyle::END ? 1 : 0;
    // Stretches both ends of the box and takes the new width from their distance, in the text's
    // own units.
    if (c.stretch && result->width > 0) {  // stretches the text's box with its surroundings
      Matrix there = c.drawn * c.matrix, back = there.inverse();
      double left = at.x - begin * result->width;
      Point l = back * (*c.stretch)(there * Point{left, at.y});
      Point r = back * (*c.stretch)(there * Point{left + result->width, at.y});
      result->width = r.x - l.x;  // the anchor is moved by place() below
    }
    ArtChild child;
    child.matrix = c.place(c.matrix * Matrix{1, 0, 0, 1, at.x, at.y});
    child.text = std::move(result);
    to.flush();
    to.art.children.push_back(std::move(child));
  }
  // Collects the text of an element. Each tspan that moves down begins a new line. If there is no text before the first
  // tspan, its style is used for the whole text.
  void collect(pugi::xml_node node, SvgStyle& style, double& line, std::string& into) {
    for (auto child : node.children()) {
      if (child.type() == pugi::node_element) {
        if (std::string_view(child.name()) != "tspan") {
          fault(child, "<" + std::string(child.name()) + "> isn't supported: convert the text to paths");
          continue;
        }
        double y = length(child, "y", line);
        // `line == line` is false for NAN. A first tspan with a y thus starts no new line, even if
        // text precedes it.
        if ((child.attribute("dy") || (y != line && line == line)) && !into.empty()) into += '\n';
        line = y;
        auto look = style;
        Matrix none;
        // The transform and opacity of a tspan are read but have no effect; only its style counts.
        double opacity = 1;
        readLook(child, look, none, opacity);
        if (into.empty())
          style = look;
        else if (!look.writesLike(style))
          fault(child, "a text has one look: make this one a text of its own");
        collect(child, style, line, into);
        continue;
      }
      // A run of blanks and line breaks becomes one blank, and none is written at the beginning or
      // after a new line: "  a \n b" gives "a b".
      for (char c : std::string_view(child.value())) {
        bool blank = c >= 0 && c <= ' ';
        if (!blank)
          into += c;
        else if (!into.empty() && into.back() != ' ' && into.back() != '\n')
          into += ' ';
      }
    }
  }

  // Runs before the content is read, because the "frames" of the children may refer to these
  // labels.
  void beginTimeline(pugi::xml_node node, ArtClass& clip) {
    auto marks = [&](const char* attribute) {
      std::vector<FrameLabel> all;
      if (!readMarks(node.attribute(attribute).value(), all))
        fault(node, std::string(attribute) + " must be like \"12:name 30:other\"");
      return all;
    };
    clip.labels = marks("labels");
    // A stop is a mark with an empty name; a signal is a mark that carries its name.
    for (auto& stop : marks("stops")) clip.marks.push_back({stop.frame, ""});
    for (auto& signal : marks("signals")) clip.marks.push_back({signal.frame, signal.name});
  }
  // Runs after the content, because countFrames() gets the clip with its children. An explicit
  // length takes precedence. The frames are set before the loops, since the last label's loop ends
  // there.
  void endTimeline(pugi::xml_node node, ArtClass& clip) {
    clip.frames = std::clamp(node.attribute("length").as_int(countFrames(clip)), 1, MAX_FRAMES);
    // Each loop leads from the last frame of a label back to its first. With "a" at 1, "b" at 10
    // and 20 frames, "a" gives 9 to 1 and "b" gives 20 to 10.
    for (auto name : splitWords(node.attribute("loops").value(), " ,")) {
      auto at = std::find_if(clip.labels.begin(), clip.labels.end(), [&](auto& one) { return one.name == name; });
      if (at == clip.labels.end())
        fault(node, "loops names no label: " + std::string(name));
      else
        clip.loops.push_back({at + 1 == clip.labels.end() ? clip.frames : at[1].frame - 1, at->frame});
    }
  }

  static bool isGroup(std::string_view kind) {
    return kind == "g" || kind == "svg" || kind == "symbol" || kind == "a" || kind == "switch";
  }

  void element(pugi::xml_node node, const Context& above, Builder& to) {
    std::string_view kind = node.name();
    // Definitions are drawn only where something refers to them, so a symbol counts only if a
    // <use> has led here. A colon in the name marks elements from other vocabularies, such as an
    // editor's settings.
    if (node.type() != pugi::node_element || kind == "defs" || kind == "title" || kind == "desc" ||
        kind == "metadata" || (kind == "symbol" && !above.part) || kind == "linearGradient" ||
        kind == "radialGradient" || kind == "clipPath" || kind.find(':') != kind.npos)
      return;
    if (above.depth > MAX_DEPTH || ++elements > MAX_ELEMENTS) {
      fault(node, above.depth > MAX_DEPTH ? "references go round in a circle" : "too many elements");
      return;
    }
    // The copy keeps this element's style and matrix away from its siblings.
    Context c = above;
    ++c.depth;
    double opacity = 1;
    Matrix own;
    if (!readLook(node, c.style, own, opacity)) return;
    auto reference = kind == "use" ? svgReference(node) : std::string_view();
    ArtChild child = readChild(node, !above.part, to.art.labels);
    c.matrix = above.matrix * own;
    // Without a name, timeline or slice, the content can go into the surrounding clip. If it is
    // opaque and unclipped, it goes there directly, in the same coordinates.
    if (plain(child) && !hasTimeline(node) && !node.attribute("slice")) {
      bool clipped = node.attribute("clip-path");
      if (!clipped && opacity >= 1) return content(node, reference, c, to);
      Builder inner;
      inner.art.labels = to.art.labels;  // elements of the group may refer to labels of the timeline around it
      content(node, reference, c, inner);
      inner.flush();
      // cut() handles a single drawing. If it fails, `inner` is dropped, and addChild() below
      // reads the content again in coordinates of its own.
      if (!clipped || cut(node, c.matrix, inner)) return merge(inner, opacity, to);
      // The group contains more than a drawing, so it becomes a child with a mask.
    }
    // `place` needs c.matrix, and so does `drawn`. Only then is c.matrix reset, because the
    // content of the new child starts from its own origin.
    Matrix place = above.place(c.matrix);
    c.drawn = above.drawn * c.matrix;
    c.placed = above.placed * place;
    c.matrix = {};
    addChild(node, reference, c, place, std::move(child), opacity, to);
  }

  // Reads the attributes that affect an element's look. Returns false if the element isn't displayed.
  bool readLook(pugi::xml_node node, SvgStyle& style, Matrix& own, double& opacity) {
    bool shown = true;
    // A value that can't be read is reported, and the element is still drawn with what it has
    // inherited.
    eachSvgProperty(node, [&](std::string_view name, std::string_view value) {
      bool good = true;
      if (name == "opacity")
        opacity = std::clamp(readLength(value, 1), 0.0, 1.0);
      else if (name == "display")
        shown = value != "none";
      else if (name == "transform")
        good = readTransform(value, own);
      else
        good = style.take(name, value, [&](std::string_view reference) { return find(node, reference); });
      if (!good) fault(node, "can't read " + std::string(name) + "=\"" + std::string(value) + "\"");
      if (auto remedy = svgRemedy(name, value)) fault(node, std::string(name) + " isn't supported: " + remedy);
    });
    // x and y of a <use> move its content before the element's transform applies, so they stand on
    // the right.
    if (std::string_view(node.name()) == "use")
      own = own *
            Matrix{1, 0, 0, 1, readLength(node.attribute("x").value(), 0), readLength(node.attribute("y").value(), 0)};
    return shown;
  }

  // Reads the element's name, and when and how the timeline shows it.
  ArtChild readChild(pugi::xml_node node, bool idIsName, const std::vector<FrameLabel>& labels) {
    ArtChild child;
    child.name = nameOf(node, idIsName);
    if (!readSpans(node.attribute("frames").value(), labels, child.spans))
      fault(node, "\"frames\" must be like \"1-3 7 down\"");
    if (!readKeys(node.attribute("motion").value(), child.keys))
      fault(node, "\"motion\" must be like \"1 scale(.2); 6 scale(1) rotate(20) out\"");
    return child;
  }

  // A group with one of these attributes stays a clip of its own, even if it holds a single
  // drawing.
  static bool hasTimeline(pugi::xml_node node) {
    return isGroup(node.name()) && (node.attribute("length") || node.attribute("labels") || node.attribute("signals"));
  }

  // Adds an element as a separate child, because it can't be part of the drawing around it.
  void addChild(pugi::xml_node node, std::string_view reference, Context& c, const Matrix& place, ArtChild child,
                double opacity, Builder& to) {
    bool group = isGroup(node.name()), sliced = node.attribute("slice");
    Builder inner;
    if (group) beginTimeline(node, inner.art);
    content(node, reference, c, inner);
    inner.flush();
    // `inner` already uses the element's own coordinates, so the clip path needs no matrix. If the
    // content is more than one drawing, a mask is added below.
    bool masked = node.attribute("clip-path") && !cut(node, {}, inner);
    // A single child replaces its group, unless the group has a name: code may then add children to the group.
    bool container = group || reference.starts_with('#');
    if (inner.art.children.size() == 1 && plain(inner.art.children[0]) && !hasTimeline(node) &&
        (!container || child.name.empty() || sliced)) {
      auto& only = inner.art.children[0];
      // Takes over everything the single child shows and combines the two matrices, which saves a
      // level of nesting.
      child.matrix = place * only.matrix;
      child.alpha = only.alpha;
      child.drawing = std::move(only.drawing);
      child.text = std::move(only.text);
      child.clip = std::move(only.clip);
      child.className = std::move(only.className);
      child.caption = std::move(only.caption);
      child.start = std::move(only.start);
      if (sliced && child.drawing) child.nineSlice = grid(node, child.drawing->outline());
    } else {
      // An empty element disappears unless it has a name, by which code may fill it later.
      if (inner.art.children.empty() && child.name.empty()) return;
      endTimeline(node, inner.art);
      child.matrix = place;
      child.clip = std::make_shared<ArtClass>(std::move(inner.art));
    }
    child.alpha *= opacity;
    to.flush();
    if (masked) {
      // The mask is stored as the index of a child, so it is taken after the flush(), which may
      // append one, and just before the mask itself is appended.
      child.mask = int(to.art.children.size());
      to.art.children.push_back(maskOf(node, place));
    }
    to.art.children.push_back(std::move(child));
  }

  // Uses the same matrix as the child that it masks, because a clip path counts in the coordinates
  // of the element that refers to it.
  ArtChild maskOf(pugi::xml_node node, const Matrix& place) {
    auto window = std::make_shared<Drawing>();
    window->outlines.emplace_back();
    window->outlines[0].path = clipPath(node);
    window->outlines[0].fill = Paint::solid(0);
    ArtChild mask;
    mask.matrix = place;
    mask.drawing = std::move(window);
    return mask;
  }

  // Adds the content of a translucent or copied group. If possible, drawings become part of the surrounding drawing. A
  // translucent drawing is blended as a whole, so that its shapes don't show through each other.
  static void merge(Builder& inner, double opacity, Builder& to) {
    auto& children = inner.art.children;
    bool alone = children.size() == 1;
    bool masks = std::any_of(children.begin(), children.end(), [](auto& child) { return child.mask >= 0; });
    // Masks are indexes into the list of children. If there are any, nothing is taken out of that
    // list: all children move as a block, shifted by the number already there. With 3 children in
    // `to`, mask 0 becomes 3.
    if (masks) to.flush();
    int offset = int(to.art.children.size());
    for (auto& child : children) {
      child.alpha *= opacity;
      // An opaque drawing can join the run. A translucent one joins only if it is alone; several
      // keep their own alpha as children.
      if (!masks && plain(child) && child.drawing && (alone || child.alpha >= 1)) {
        // A copy, because a drawing from copyStill() still belongs to the class in `done`.
        auto outlines = child.drawing->outlines;
        for (auto& o : outlines) o.matrix = child.matrix * o.matrix;
        // With only a fill or only a stroke, nothing overlaps inside the outline, so its own
        // opacity suffices. Otherwise a layer blends the drawing as a whole.
        if (outlines.size() == 1 && (outlines[0].fill.kind == Paint::NONE || outlines[0].stroke.kind == Paint::NONE))
          outlines[0].opacity *= child.alpha;
        else if (child.alpha < 1)
          wrap(outlines, Path().rect(child.matrix * child.drawing->bounds().grown(2)), {}, child.alpha);
        for (auto& o : outlines) to.add(std::move(o));
        continue;
      }
      to.flush();
      if (child.mask >= 0) child.mask += offset;
      to.art.children.push_back(std::move(child));
    }
  }

  // Puts the outlines between a begin and an end. As these go to the very front and back, layers
  // from earlier calls stay properly nested inside.
  static void wrap(std::vector<Outline>& outlines, Path path, const Matrix& matrix, double opacity) {
    Outline begin, end;
    begin.layer = Outline::BEGIN_LAYER;
    begin.path = std::move(path);
    begin.matrix = matrix;
    begin.opacity = opacity;
    end.layer = Outline::END_LAYER;
    outlines.insert(outlines.begin(), std::move(begin));
    outlines.push_back(std::move(end));
  }

  // Joins all shapes of the clipPath into one path, each with its own transform. If the reference
  // leads nowhere, find() reports it and the path stays empty.
  Path clipPath(pugi::xml_node node) {
    Path all;
    auto clip = find(node, node.attribute("clip-path").value());
    for (auto shape : clip.children()) {
      Path one;
      Matrix own;
      if (shape.type() != pugi::node_element) continue;
      if (!readShape(shape, one)) fault(shape, "a clipPath holds shapes");
      // The joined path carries no fill rule, so holes made by "evenodd" are reported.
      eachSvgProperty(shape, [&](std::string_view name, std::string_view value) {
        if (name == "clip-rule" && value == "evenodd" && std::ranges::count(one.steps, Path::MOVE) > 1)
          fault(shape, "a clipPath has no holes: cut them out of the path");
      });
      readTransform(shape.attribute("transform").value(), own);
      all.add(one, own);
    }
    return all;
  }

  // Cuts a drawing to the clip-path of its element. Returns false if the element contains more than a drawing.
  bool cut(pugi::xml_node node, const Matrix& matrix, Builder& inner) {
    auto& children = inner.art.children;
    // An empty element needs no cutting, which counts as success.
    if (children.size() != 1 || !plain(children[0]) || !children[0].drawing) return children.empty();
    // Changes a copy, so that another holder of the shared drawing keeps the uncut one.
    auto drawing = std::make_shared<Drawing>(*children[0].drawing);
    wrap(drawing->outlines, clipPath(node), matrix, 1);
    children[0].drawing = std::move(drawing);
    return true;
  }

  // Reads the attribute "slice". "20", "20 10" or "20 10 20 10" mean the distances between the grid and the edges, in
  // the order left, top, right, bottom.
  Rect grid(pugi::xml_node node, const Rect& box) {
    double n[4];
    int count = 0;
    for (NumberList in(node.attribute("slice").value()); count < 4 && in.next(n[count]);) ++count;
    // Without numbers the grid is the whole box, so everything is in the stretched middle.
    if (count == 0) return box;
    // Missing numbers are copied from the opposite side, in this order because n[3] needs n[1].
    // "20 10" in a box of 100 by 50 leaves a middle of 60 by 30 at 20,10.
    if (count == 1) n[1] = n[0];
    if (count < 3) n[2] = n[0];
    if (count < 4) n[3] = n[1];
    Rect r{box.x + n[0], box.y + n[1], box.width - n[0] - n[2], box.height - n[1] - n[3]};
    if (r.width < 0 || r.height < 0) {
      fault(node, "its slices overlap");
      return box;
    }
    return r;
  }

  // Reads the content of an element, but not its own transform and timeline.
  void content(pugi::xml_node node, std::string_view reference, Context& c, Builder& to) {
    std::string_view kind = node.name();
    if (isGroup(kind)) {
      if (kind == "symbol" && node.attribute("viewBox")) fault(node, "a symbol isn't fitted: make it a <g>");
      for (auto child : node.children()) {
        // Takes the first child that demands no extension.
        if (kind == "switch" && (child.type() != pugi::node_element || child.attribute("requiredExtensions"))) continue;
        element(child, c, to);
        if (kind == "switch") break;  // its other children are for programs that don't support the first one
      }
    } else if (kind == "text") {
      text(node, c, to);
    } else if (kind == "use") {
      if (reference.starts_with('#')) {
        // From here on ids aren't names: the same part may appear many times in a clip.
        c.part = true;
        // element() reads the part with its own transform and style, and raises the depth, which
        // ends circles of parts.
        if (auto part = find(node, reference)) element(part, c, to);
      } else {
        otherClass(node, std::string(reference), c, to);
      }
    } else if (Path path; readShape(node, path)) {
      shape(c, std::move(path), to);
    } else {
      fault(node, "<" + std::string(kind) + "> isn't supported");
    }
  }

  // ---- classes -------------------------------------------------------------------------------------------------

  void otherClass(pugi::xml_node node, const std::string& name, Context& c, Builder& to) {
    ArtChild child;
    child.caption = node.attribute("caption").value();
    child.start = node.attribute("start").value();
    child.matrix = c.place(c.matrix);
    double width = readLength(node.attribute("width").value(), 0),
           height = readLength(node.attribute("height").value(), 0);
    auto& drawings = sheets.drawings();
    bool known = drawings.count(name);
    // Without a folder of drawings the names can't be checked, so only an empty one is reported.
    if (!known && (name.empty() || !drawings.empty())) fault(node, "there is no class \"" + name + "\"");
    // Another size needs a clip of its own. Without one, or if the size is too large, the child
    // just refers to the class by name.
    if ((width > 0 || height > 0) && known && width <= MAX_SIZE && height <= MAX_SIZE) {
      auto sized = stretched(node, name, width, height, c.depth);
      if (!sized) return;
      child.clip = sized;
    } else {
      child.className = name;
    }
    // read() returns null for a class that is still being read. The child then keeps only the
    // name, which ends the circle.
    auto art = child.clip ? child.clip : known ? read(name) : nullptr;
    bool named = !nameOf(node, !c.part).empty();
    // An unnamed class that doesn't move is drawn into its surroundings. If copyStill() fails
    // halfway, `still` is dropped with what it holds.
    if (Builder still; art && !named && copyStill(*art, child, still)) {
      merge(still, 1, to);
      return;
    }
    to.flush();
    to.art.children.push_back(std::move(child));
  }

  // Copies a class as a still picture, which can then become part of the surrounding drawing. This is possible if
  // nothing in it moves and no child has a name, by which code could access it. If the class is stopped at a frame
  // (`start`), copies what this frame shows. Returns false if it isn't possible.
  static bool copyStill(const ArtClass& art, const ArtChild& as, Builder& to) {
    bool frozen = !as.start.empty();
    if (!frozen && (art.frames > 1 || !art.marks.empty())) return false;
    // `start` is a frame number or a label. atoi() gives 0 for a word, and the loop then looks for
    // a label of that name.
    int frame = frozen ? std::atoi(as.start.c_str()) : 1;
    for (auto& label : art.labels)
      if (label.name == as.start) frame = label.frame;
    for (auto child : art.children) {
      if (!child.on(frame)) continue;
      // These need a child of their own at run time. A mask index would also be wrong here,
      // because children not shown in this frame are left out.
      if (!child.keys.empty() || child.mask >= 0 || child.nineSlice || !child.className.empty()) return false;
      // The caption replaces the text in a copy, so the class itself keeps its own. Without a
      // caption the text is left out.
      if (child.text && child.name == Clip::CAPTION) {
        if (as.caption.empty()) continue;
        auto text = std::make_shared<ArtText>(*child.text);
        text->text = as.caption;
        child.text = std::move(text);
      } else if (!child.name.empty() && !frozen) {
        return false;
      }
      // Name and spans have done their work, and without them merge() can treat the child as
      // plain.
      child.name.clear();
      child.spans.clear();
      child.matrix = as.matrix * child.matrix;
      child.alpha *= as.alpha;
      if (!child.clip) {
        to.art.children.push_back(std::move(child));
        continue;
      }
      if (child.clip->frames > 1) return false;
      // Passes the standstill on: nested clips show their frame 1, and names inside them don't
      // prevent the copy either.
      if (frozen) child.start = "1";
      if (!copyStill(*child.clip, child, to)) return false;
    }
    return true;
  }

  // All four numbers of the viewBox are needed. Otherwise the box begins at 0,0 and takes the
  // width and height of the root, which are 0 if missing.
  static Rect viewBox(pugi::xml_node root) {
    Rect box{0, 0, readLength(root.attribute("width").value(), 0), readLength(root.attribute("height").value(), 0)};
    NumberList in(root.attribute("viewBox").value());
    Rect read;
    if (in.next(read.x) && in.next(read.y) && in.next(read.width) && in.next(read.height)) return read;
    return box;
  }

  Ref<const ArtClass> stretched(pugi::xml_node node, const std::string& name, double width, double height, int depth) {
    auto root = sheets.open(sheets.drawings().at(name).file);
    Rect box = viewBox(root);
    if (box.empty()) {
      fault(node, "\"" + name + "\" has no size of its own");
      return nullptr;
    }
    // A width or height of 0 means that the class keeps its own in that direction.
    Stretched stretch(box, grid(root, box), width > 0 ? width : box.width, height > 0 ? height : box.height);
    // Not stored in `done`, since the result fits only this size. Such classes don't enter
    // `reading` either; the depth that is passed on ends their circles. `stretch` has to live
    // until make() returns.
    return make(root, &stretch, depth);
  }
  Ref<ArtClass> make(pugi::xml_node root, const Stretched* stretch, int depth) {
    // References look first in the class being read. Classes can be read inside one another, so
    // the outer root is restored at the end.
    auto outer = std::exchange(drawing, root);
    Builder builder;
    Context c;
    c.depth = depth;
    c.stretch = stretch;
    builder.art.page = viewBox(root);
    beginTimeline(root, builder.art);
    // The root's style is inherited by everything in the class. Its size, opacity and transform
    // aren't part of that style.
    eachSvgProperty(root, [&](std::string_view name, std::string_view value) {
      if (name != "width" && name != "height" && name != "opacity" && name != "transform")
        c.style.take(name, value, [&](std::string_view reference) { return find(root, reference); });
    });
    for (auto child : root.children()) element(child, c, builder);
    builder.flush();
    endTimeline(root, builder.art);
    auto& children = builder.art.children;
    // The grid of the root applies only to a class that is a single drawing in its own size. With
    // `stretch`, the points have already been moved.
    if (!stretch && root.attribute("slice") && children.size() == 1 && plain(children[0]) && children[0].drawing)
      children[0].nineSlice = grid(root, viewBox(root).empty() ? children[0].drawing->outline() : viewBox(root));
    for (auto& child : children)
      if (child.drawing) {
        Rect box = child.drawing->bounds();
        // Written with a negation so that a NaN in the size counts as too large as well.
        if (!(box.width <= MAX_SIZE && box.height <= MAX_SIZE)) {
          fault(root, "a drawing in it is larger than 8192 pixels");
          child.drawing = std::make_shared<Drawing>();
        }
      }
    drawing = outer;
    return std::make_shared<ArtClass>(std::move(builder.art));
  }

  // Further names of a file lead to the same result through `name`. A class that is already being
  // read gives null, which isn't stored, so a later call still gets the finished class.
  Ref<const ArtClass> read(const std::string& asked) {
    auto drawing = sheets.drawings().find(asked);
    if (drawing == sheets.drawings().end()) return nullptr;
    auto& name = drawing->second.name;
    if (auto known = done.find(name); known != done.end()) return known->second;
    if (!reading.insert(name).second) return nullptr;
    // Each class has its own count of elements. The count of the class around it continues
    // afterwards.
    int before = std::exchange(elements, 0);
    auto art = make(sheets.open(drawing->second.file), nullptr, 0);
    elements = before;
    art->name = name;
    reading.erase(name);
    return done[name] = art;
  }
};

SvgReader::SvgReader(const std::string& folder) : work_(std::make_unique<Work>(folder)) {}
// Stands here because the unique_ptr needs the complete type Work to delete it.
SvgReader::~SvgReader() = default;

// The part of the folder before the first slash is the package. The set sorts them and drops
// duplicates.
std::vector<std::string> SvgReader::packages() const {
  std::set<std::string> all;
  for (auto& [name, drawing] : work_->sheets.drawings()) all.insert(drawing.folder.substr(0, drawing.folder.find('/')));
  return {all.begin(), all.end()};
}

std::vector<std::string> SvgReader::classes(const std::string& folder, bool all) const {
  std::vector<std::string> names;
  // The added slashes make "ui" match "ui" and "ui/icons" but not "uikit". Without `all`, further
  // names of a file are left out.
  for (auto& [name, drawing] : work_->sheets.drawings())
    if ((folder.empty() || (drawing.folder + "/").starts_with(folder + "/")) && (all || name == drawing.name))
      names.push_back(name);
  return names;
}

std::string SvgReader::attribute(const std::string& className, const char* name) const {
  auto path = file(className);
  return path.empty() ? "" : work_->sheets.open(path).attribute(name).value();
}

// Refers to the text of the last readText(); empty before the first one.
std::string SvgReader::rootAttribute(const char* name) const { return work_->latest.attribute(name).value(); }

std::string SvgReader::file(const std::string& className) const {
  auto drawing = work_->sheets.drawings().find(className);
  return drawing == work_->sheets.drawings().end() ? "" : drawing->second.file;
}

std::vector<std::string> SvgReader::parts(const std::string& sheet) const { return work_->sheets.parts(sheet); }

Ref<const ArtClass> SvgReader::read(const std::string& className) { return work_->read(className); }

// Reads anew with each call and doesn't store the result in `done`. Classes that the text uses
// still come from there. `className` also serves as the file's name in errors.
Ref<const ArtClass> SvgReader::readText(const std::string& svg, const std::string& className) {
  work_->elements = 0;
  work_->latest = work_->sheets.add(className, svg);
  auto art = work_->make(work_->latest, nullptr, 0);
  art->name = className;
  return art;
}

int SvgReader::faults() const { return work_->sheets.faults(); }

// Only classes and reported errors are dropped. The files stay parsed, so the next read() builds a
// class again from the same text and can log its errors once more.
void SvgReader::forget() {
  work_->done.clear();
  work_->sheets.forgetFaults();
}

std::string SvgReader::fingerprint(const std::string& file) const {
  return work_->sheets.fingerprint(work_->sheets.open(file));
}

// Expects a path with a slash. For "art/ui" the reader opens all of "art", so that the classes in
// "ui" can use shared parts and other packages. The callback holds the reader alive and reads a
// class when it is asked for it.
void loadArtFolder(const std::string& packageId, const std::string& folder) {
  auto slash = folder.find_last_of('/');
  auto reader = std::make_shared<SvgReader>(folder.substr(0, slash));
  Art::add(packageId, reader->classes(folder.substr(slash + 1), true),
           [=](const std::string& name) { return reader->read(name); });
}
