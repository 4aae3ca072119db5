; After the fight in the back yard.
bg bg_city_5
right keeper_calm
left sunny_surprised
太阳: 里面怎么还有一只？
out right
right coal_calm
炭丸> ……呼。
wait 700
left sunny_calm
太阳: 睡着了。
? 那拖鞋呢？ -> slipper
[slipper]
太阳: 让它睡。[l]我明天光脚去。
wait 500
left sunny_happy
太阳: 早上的地要是有点暖，别告诉别人。
