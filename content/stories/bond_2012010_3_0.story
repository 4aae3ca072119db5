; 炭丸, bond 3: it has been washed. No picture shows it so: it sits in the tub. Who hugs it stays clean.
event true
bg bg_farm
right keeper_calm
{gn.monName}: 抱吗？
{gn.myName}> 你在哪儿？
{gn.monName}: 洗衣盆里。[l]阿麦把我洗了。换了九盆水。
? 抱 -> hug
? 出来让我看看 -> see
[see]
{gn.monName}: 不了。[l]守夜人刚才问我，是谁家的枕头。
wait 700
{gn.monName}: ……抱吗？
[hug]
out right
: 你抱了抱它。还是暖的。
wait 1200
right keeper_calm
{gn.monName}: 你看看你。
{gn.myName}> 我怎么了？
wait 900
{gn.monName}: 干干净净的。[l]……没抱上。
{gn.myName}> 五颗【尘土晶】，给你滚一滚！
