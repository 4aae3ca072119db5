; 掌灯的焰苗: 谁怕谁
bg bg_farm_night
left 1001021
{gn.monName}: 今晚我不怕黑。黑怕我。
wait 600
left 1001021_sad
{gn.monName}: ……它是怕我吧？
