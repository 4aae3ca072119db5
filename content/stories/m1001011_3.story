; 雨天的叶耳: 没有下雨
bg bg_farm
left 1001011
{gn.myName}> 今天没下雨。
{gn.monName}: 我知道。我先穿好，[l]雨来了就不用等我。
