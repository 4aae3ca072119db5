; Plays until there are two singing shells.
@ stopBgm
bg bg_rain
music bgm_rain 0.7
right keeper_calm
left 4018010
{gn.monName}: 咚。两只【会唱歌的贝壳】，去海边的探险队会带回来。
{gn.monName}: 雨慢慢下，[l]没关系。
