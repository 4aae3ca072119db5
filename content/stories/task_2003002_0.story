; The carousel sings the first half of the bard's song, or two words of it. Yes (also a skip) takes the quest.
event true
bg bg_4
right keeper_calm
left bard_surprised
流浪歌手: 嘘！旋转木马在唱歌。
out left
sound town_3
旋转木马: ♪ 太阳……咔。♪ 太阳……咔。
left bard_happy
流浪歌手: 是前半首！[l]就是老卡在前两个字。
? 两个字也好听 -> no
? 它卡住了 -> yes
[yes]
流浪歌手: 八音盒缺牙。要五个【生锈的齿轮】，碰碰车场里有。
end
[no]
event false
left bard_calm
流浪歌手: 是好听。[l]我跟着唱了四个小时。
