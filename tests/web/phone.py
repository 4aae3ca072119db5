#!/usr/bin/python3
"""A WebKit window with the size of a phone, for WebKitWebDriver: phone.py FOLDER. Pages store their data in FOLDER."""
import ctypes
import sys

import gi
for name, version in {'Gdk': '3.0', 'Gtk': '3.0', 'WebKit2': '4.1'}.items():
    gi.require_version(name, version)
from gi.repository import Gdk, GLib, Gtk, WebKit2


class Touch(ctypes.Structure):  # GdkEventTouch, whose `sequence` can't be set from Python
    _fields_ = [('type', ctypes.c_int), ('window', ctypes.c_void_p), ('sent', ctypes.c_int8), ('time', ctypes.c_uint32),
                ('x', ctypes.c_double), ('y', ctypes.c_double), ('axes', ctypes.c_void_p), ('state', ctypes.c_uint),
                ('sequence', ctypes.c_void_p), ('emulates', ctypes.c_int), ('device', ctypes.c_void_p),
                ('x_root', ctypes.c_double), ('y_root', ctypes.c_double)]


KINDS = {'touchStart': Gdk.EventType.TOUCH_BEGIN, 'touchMove': Gdk.EventType.TOUCH_UPDATE, 'touchEnd': Gdk.EventType.TOUCH_END}
gdk, gtk = ctypes.CDLL('libgdk-3.so.0'), ctypes.CDLL('libgtk-3.so.0')
gdk.gdk_event_new.restype = ctypes.POINTER(Touch)


def touch(manager, message, view):
    """Touches the page. The message consists of a type and a point, such as "touchStart 120 340"."""
    kind, x, y = message.get_js_value().to_string().split()
    event = gdk.gdk_event_new(int(KINDS[kind]))
    event.contents.window = hash(view.get_window())
    event.contents.time = GLib.get_monotonic_time() // 1000
    event.contents.x = event.contents.x_root = float(x)
    event.contents.y = event.contents.y_root = float(y)
    event.contents.sequence = 1
    gdk.gdk_event_set_device(event, ctypes.c_void_p(hash(Gdk.Display.get_default().get_default_seat().get_pointer())))
    gtk.gtk_widget_event(ctypes.c_void_p(hash(view)), event)


def open_view(session):
    view = WebKit2.WebView(web_context=context, is_controlled_by_automation=True)
    view.get_settings().set_enable_write_console_messages_to_stdout(True)
    manager = view.get_user_content_manager()
    manager.connect('script-message-received::touch', touch, view)
    manager.register_script_message_handler('touch')
    window = Gtk.Window(decorated=False)
    window.add(view)
    window.set_default_size(360, 780)
    window.show_all()
    return view


def start(context, session):
    about = WebKit2.ApplicationInfo()
    about.set_name('phone')
    session.set_application_info(about)
    session.connect('create-web-view', open_view)


folder = sys.argv[-1]
manager = WebKit2.WebsiteDataManager(base_data_directory=folder, base_cache_directory=folder)
context = WebKit2.WebContext(website_data_manager=manager)
context.set_automation_allowed(True)
context.connect('automation-started', start)
Gtk.main()
