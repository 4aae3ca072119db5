; The gears don't annoy it. Somebody small does (m2010010_2_2).
bg bg_farm
right keeper_calm
left 2010010_happy
{gn.myName}> 都捂好耳朵。我转了！
sound effect_wheel
shake bg 6 0 0.9
wait 1500
{gn.monName}: 挺好听的。
wait 900
: 瓢虫哭了。
out right
wait 900
: 一只很小的蚂蚁，挤到了前面。
蚂蚁> 请问，几点开饭？
{gn.monName}: 六点。
蚂蚁> 要带碗吗？
{gn.monName}: 不用。
wait 700
蚂蚁> 那，几点开饭？
wait 1500
left 2010010
sound rumble_shout
shake left 8 0 0.85
{gn.monName}: 说了六点！
wait 500
瓢虫> 凶了！[l]它凶了！
right keeper_happy
: 大家抱在一起，又哭又笑。
wait 1200
{gn.monName}: 围着干什么。
wait 1200
{gn.monName}: ……吃了没有。
