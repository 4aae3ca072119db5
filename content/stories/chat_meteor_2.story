; A wish that could be done.
@ transparent
right keeper_calm
left meteor_calm
星星: 昨晚有人对我许愿，说想瘦一点。
{gn.myName}> 你做到了？
wait 600
left meteor_happy
星星: 我暗了一点。
wait 500
星星: 他一看影子，[l]就瘦了。
