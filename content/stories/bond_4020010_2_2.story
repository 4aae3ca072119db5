; The treasure is a button. It went in at their first meeting.
@ stopBgm
bg bg_hideout
music bgm_memory 0.5
right keeper_calm
left 4020010
{gn.monName}: 您低头。小声些，它睡着呢。
wait 700
right keeper_surprised
{gn.myName}> ……一颗纽扣。
? 这是我衣服上的 -> mine
? 真好看 -> nice
[mine]
left 4020010_sad
{gn.monName}: ……您要领回去吗？
right keeper_calm
{gn.myName}> 它在这儿挺好。
left 4020010
-> day
[nice]
{gn.monName}: 哪里哪里。我每天给它翻个身。
[day]
{gn.monName}: 头一回见面，您弯下腰看我。它就掉进来了。
wait 700
{gn.monName}: 叮的一声。[l]我还以为，是我自己响。
wait 1200
sound pop
right keeper_happy
{gn.myName}> 这颗也松了。给。
sound coins
wait 900
left 4020010_happy
{gn.monName}: 哎呀。[l]……它有伴了。
