; The ghost is afraid of the dark. Yes (also a skip) takes the quest. Next: the way home, with a fight.
event true
bg bg_fair
right keeper_calm
left ghost_sad
鬼先生: 请问，您顺路吗？我下班了。
鬼先生: 回家有一段，没有灯。
? 我也怕 -> no
? 你怕黑？ -> dark
? 我送你 -> yes
[dark]
left ghost_surprised
鬼先生: 那儿有鬼！同事亲眼见过！
wait 600
left ghost_sad
鬼先生: ……他说，长得挺像我。
[yes]
left ghost_happy
鬼先生: 太好了。[l]我走中间。
end
[no]
event false
left ghost_happy
鬼先生: 那我们在这儿一起怕。[l]这儿亮。
