; Who wants the stamp must be frightened. Then the fight.
bg bg_xiehui_3
right keeper_calm
left ghost_calm
鬼先生: 您好，高地分部盖章处。盖章之前，请先被吓一跳。
left ghost_surprised
shake left 0 16 0.86
sound whistle_shout
鬼先生: 哇！
wait 800
left ghost_sad
鬼先生: ……没有。[l]好的。大家都没有。
? 再来一次？ -> again
? 我刚才眨眼了 -> blink
[again]
left ghost_surprised
sound whistle_shout
鬼先生: 哇！！
wait 500
鬼先生: ……我自己吓了一跳。
-> all
[blink]
left ghost_happy
鬼先生: 真的？那我记上：半跳。
[all]
left ghost_calm
鬼先生: 还差一点。我请夜班的同事一起来，您别客气。
