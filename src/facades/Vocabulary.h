// Lets the client use the engine's names without a prefix: `Node` instead of `engine::Node`.
#pragma once
#include "engine/Engine.h"
#include "engine/Tools.h"
#include "engine/controls/RemoteImage.h"
#include "engine/network/ByteBuffer.h"

using engine::ByteBuffer;

using engine::Color;
using engine::Point;
using engine::Rectangle;
using engine::Size;
using engine::Transform;

using engine::Button;
using engine::Canvas;
using engine::Container;
using engine::Control;
using engine::Group;
using engine::Image;
using engine::Label;
using engine::List;
using engine::ListRow;
using engine::Node;
using engine::PickerEntry;
using engine::PickerList;
using engine::Press;
using engine::ProgressBar;
using engine::RemoteImage;
using engine::Scale9Image;
using engine::ScrollContainer;
using engine::Slider;
using engine::Stage;
using engine::TextAlign;
using engine::TextInput;
using engine::TextStyle;
using engine::Texture;
using engine::Toggle;

using engine::Align;
using engine::Anchors;
using engine::Axis;
using engine::Collection;
using engine::FlowLayout;
using engine::FreeLayout;
using engine::HorizontalLayout;
using engine::Paddings;
using engine::Record;
using engine::TiledLayout;
using engine::VerticalLayout;

using engine::Emitter;
using engine::Event;
using engine::Key;
using engine::KeyPress;
using engine::make;
using engine::Owner;
using engine::Ref;
using engine::Touch;
using engine::TouchPhase;

using engine::after;
using engine::afterGlobal;
using engine::decoration;
using engine::Ease;
using engine::every;
using engine::everyFrame;
using engine::everyGlobal;
using engine::removeTweens;
using engine::Running;
using engine::Timer;
using engine::Tween;
using engine::tween;
using engine::wallMillis;

using engine::Tools;
