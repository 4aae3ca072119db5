; 糖糯: 会滚就行
bg bg_farm
left 9001010
{gn.myName}> 你没有手，也没有脚，怎么出门看房？
{gn.monName}: 滚下坡。
{gn.myName}> 那怎么回来？
sound none_joy
{gn.monName}: 找一个下坡的家。
