; 糖糯: 邻居
bg bg_farm
left 9001010
{gn.monName}: 选肚子，要看邻居。
{gn.myName}> 什么邻居好？
{gn.monName}: 热汤。话少，进门先打招呼。
{gn.monName}: 最怕辣椒。[l]半夜还在跳舞。
