; The song is whole, once, and the beat is used.
@ stopBgm
bg bg_rain
music bgm_rain 0.7
right keeper_calm
贝壳: ♪ 啦啦——
贝壳: ♪ ……啦啦……
wait 1200
{gn.myName}> 它只会到这儿。
wait 700
left 4018010
sound effect_damutong1
{gn.monName}: 咚。
wait 900
{gn.myName}> ♪ ……于是月亮也留下来了。
wait 900
silence
bg bg_farm_night
wait 1800
{gn.monName}: 雨停了。
right keeper_surprised
{gn.myName}> 你没有说“咚”。
wait 900
right keeper_calm
{gn.monName}: 用掉了。
