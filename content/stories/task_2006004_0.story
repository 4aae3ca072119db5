; Nobody remembers how the supper looked (task_1005010_2), and a drop of ink offers to draw it. Yes (also a skip) takes the quest.
event true
bg bg_farm
right keeper_calm
left maimai_calm
阿麦: 开饭那天，你坐哪儿来着？
{gn.myName}> 你旁边。
阿麦: 那我坐哪儿？
wait 900
left maimai_sad
阿麦: 得画下来。[l]再过几天，我连汤都想不起来了。
out left
left 2011010
墨点: 哼。
{gn.myName}> 你会画？
墨点: 我就是墨。
? 再吃一顿不就行了 -> no
? 画得像吗？ -> like
? 那就拜托你了 -> yes
[like]
墨点: 你站过来。[l]像了。
[yes]
墨点: 要四匹【月光纱】。不要纸。
wait 600
墨点: 纸一写满，[l]人就把它合上。
end
[no]
event false
out left
left maimai_happy
阿麦: 对！[l]……可是那顿，又坐哪儿？
