; The sun can't rise: one slipper is gone. Yes (also a skip) takes the quest.
event true
bg bg_xiehui_5
right keeper_calm
left sunny_sad
太阳: 明天可能不亮。[l]丢了一只拖鞋。
? 穿一只不行吗？ -> one
? 我去找 -> yes
[one]
太阳: 试过一次。[l]那天只亮了半边，你们叫它日食。
[yes]
left sunny_calm
太阳: 在【太阳的后院】。它们拿它当被子盖。[l]暖和嘛。
