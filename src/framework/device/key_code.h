#pragma once
// Key codes by name, and the labels that players see.
#include <string>

struct KeyCode {
  enum : int {
    A = 'A',
    B,
    C,
    D,
    F = 'F',
    G,
    H,
    I,
    J,
    K,
    L,
    M,
    N,
    O,
    S = 'S',
    U = 'U',
    V,
    W,
    X,
    Z = 'Z',
    KEY_0 = '0',
    KEY_1,
    KEY_2,
    KEY_3,
    KEY_4,
    KEY_5,
    KEY_6,
    KEY_7,
    KEY_8,
    KEY_9,
    CTRL = 17,
    SHIFT = 16,
    SPACE = 32,
    ENTER = 13,
    ESC = 27
  };
  static std::string KeyName(int code);          // empty if the key has no label
  static int fromName(const std::string& name);  // "A" to "Z", "UP", "DOWN", "LEFT", "RIGHT"; 0 for other names
};
