; Free, and writing it down.
@ stopBgm
bg bg_stage_02h1
music bgm_royal 0.6
right keeper_calm
left crab_happy
螃蟹先生: 无罪！大人，我要把这天记下来！
{gn.myName}> 怎么记？
螃蟹先生: 写个“正”。
wait 900
left crab_surprised
螃蟹先生: ……又横了。
? 横着也算 -> ok
? 躺下写试试 -> lie
[ok]
: 陪审团记下来：“横着也算。”[l]从明天起，它们也这么走。
end
[lie]
螃蟹先生: 正了！[l]……可是海倒了。
