; 焰苗 lights the mill's oven. Praise does it (sys_guide_3), and overdoes it. Next: 小溪踏石.
bg bg_stage_0103
right 1001020
left maimai_calm
阿麦: 早饭没来，我来了。
阿麦: 磨坊醒了一下，又睡了。炉子还没醒。[l]来，点一下。
焰苗> 呼——
wait 600
right 1001020_sad
焰苗> ……没有了。过生日的时候用完了。
? 你今天真暖和 -> warm
? 你头发真精神 -> hair
[warm]
焰苗> 真、真的？
-> fire
[hair]
焰苗> 那是火。[l]……真的精神？
[fire]
right 1001020_happy
sound spark_joy
flash bg ffb13d 500
shake bg 0 10 0.8
left maimai_surprised
阿麦: 着了！够了，别夸了！
out left
wait 400
left baker_happy
面包师: 哈啊……好香。真了不起。
sound spark_joy
flash bg ff7a3c 700
shake bg 0 16 0.8
wait 600
left baker_surprised
right 1001020_sad
面包师: ……焦了。
out left
wait 300
left maimai_happy
right 1001020
阿麦: 焦的归我。对了，酒吧的招牌掉进【小溪踏石】了。[l]捞上来，有汤喝。
