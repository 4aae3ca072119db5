; 米糯: 长大以后
bg bg_farm
left 9001020
{gn.monName}: 我长大了，就是糖糯。再长大，就是肌肉。
{gn.myName}> 那现在呢？
wait 700
left 9001020_happy
{gn.monName}: 现在是你的朋友。[l]这个不用长大。
