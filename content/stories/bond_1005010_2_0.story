; 铃卷, bond 2: a dream that ended too early.
event true
bg bg_farm
right 1005010
left baker_sad
面包师: 我梦见面包飞起来了。[l]然后，我就醒了。
{gn.monName}> 落下来了吗？叮。
面包师: 就是不知道！它还在上面，没人接着。[l]你睡得多，能替我梦完吗？
? 你自己接着睡？ -> ask
? 我去找点【碎梦砂】 -> yes
[ask]
面包师: 我试了。[l]梦见我醒着。
? 我去找点【碎梦砂】 -> yes
[yes]
{gn.monName}> 三把。垫着睡。[l]多了，会梦到隔壁去。叮。
