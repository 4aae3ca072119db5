; A greeting for every flower, and one more.
@ stopBgm
bg bg_farm
music bgm_memory 0.5
right keeper_calm
left 5023010
{gn.monName}: 您好。
{gn.myName}> 你在跟谁说话？
{gn.monName}: 花。失礼，前面还有。
{gn.monName}: 您好。您好。[l]您长高了。
? 它们会回答吗？ -> answer
? 我也说：你们好 -> hello
[answer]
{gn.monName}: 会。[l]明年春天。
-> last
[hello]
{gn.monName}: 它们说，您的声音像浇水。
[last]
wait 700
{gn.monName}: 走完了。那第三颗，可以给我吗？[l]……失礼，走不动的是我。
wait 900
{gn.monName}: 还差一朵。
wait 1200
{gn.monName}: 您好。
right keeper_surprised
{gn.myName}> ……我不是花。
left 5023010_happy
{gn.monName}: 我知道。
