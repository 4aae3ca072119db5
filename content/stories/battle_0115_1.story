; In the middle of the fight for the old elm's third question, which still stands behind the guests.
@ transparent
left elm_calm
老榆树: 第三问……念完了。在客人后面。[l][r]魔物跟客人聊上了……就拖到它身上。
