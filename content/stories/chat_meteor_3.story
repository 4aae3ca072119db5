; The last town's arena counts stars. It would like to be one of them.
@ transparent
left meteor_happy
星星: 协会有个数星赛。一队最多三十颗星。
wait 500
left meteor_calm
星星: 我去报名。[l]他们数到二十九，说正好。
