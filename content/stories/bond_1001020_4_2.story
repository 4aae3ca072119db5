; Under the silk it is dark, and there they are.
@ stopBgm
bg bg_farm_night
music bgm_memory 0.5
right keeper_calm
left 1001020
{gn.myName}> 我盖了？
{gn.monName}: 等等。[l]……盖吧。
sound whoosh
dim left
wait 1200
{gn.myName}> 黑吗？
{gn.monName}: 黑。
{gn.myName}> 怕吗？
wait 900
{gn.monName}: 等一下再怕。
wait 2500
{gn.monName}: ……这么多。
wait 1500
{gn.monName}: 它们天天亮着。[l]有人夸过吗？
? 你夸一句 -> you
? 我们一起夸 -> both
[you]
{gn.monName}: （小声）……真好看。
-> stars
[both]
{gn.myName}> 真——好——看——！
[stars]
wait 1500
flash bg ffffff 250
wait 500
flash bg ffffff 250
wait 1500
{gn.monName}: 你听。
wait 900
sound spark_joy 0.2
wait 1500
{gn.monName}: 噼啪，噼啪。
out left
out right
out dialog
wait 500
bg cg_photo_1001020
flash bg ffffff 700
wait 1500
wait click
