; 糖糯: 看房
bg bg_farm
left 9001010
{gn.monName}: 昨天我去看了炉熊的肚子。
{gn.myName}> 怎么样？
{gn.monName}: 有暖气。[l]可是红薯说，得排队。
