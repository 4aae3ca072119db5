; Nobody has been frightened for eleven years. Now the form is stamped; only the director is missing, and he is above.
bg bg_xiehui_3
right keeper_calm
left ghost_sad
鬼先生: 一起上，也没吓到您。十一年了。
? 啊————！ -> scream
? 其实我腿软了 -> legs
[scream]
sound effect_heartjump
left ghost_surprised
鬼先生: 谁？！怎么了？！
{gn.myName}> 你。
wait 700
left ghost_happy
鬼先生: ……我？
-> stamp
[legs]
left ghost_happy
鬼先生: 能……再说一遍吗？[l]我叫同事出来听。
[stamp]
sound effect_damutong1
鬼先生: 盖好了。“已受惊”。[l]这章还是新的。
left ghost_calm
鬼先生: 最后交给园长。他在上面。
{gn.myName}> 几楼？
wait 600
鬼先生: ……一直往上。
