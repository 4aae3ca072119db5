; Both halves of the song, at last (chat_bard_1).
bg bg_fair
sound effect_build
wait 400
right keeper_calm
sound town_3
旋转木马: ♪ 太阳停了一分钟……
wait 1000
left bard_calm
{gn.myName}> 到你了。
left bard_surprised
流浪歌手: 我……我唱了这么多年，[l]前面总是空的。
wait 800
left bard_happy
流浪歌手: ♪ ……于是月亮也留下来了。
wait 700
out left
sound town_3
旋转木马: ♪ 太阳停了一分钟……
left bard_surprised
流浪歌手: 又开始了？
wait 500
left bard_happy
流浪歌手: 那我也不走了。
