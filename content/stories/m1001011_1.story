; 雨天的叶耳: 树也穿雨衣
bg bg_farm
left 1001011
{gn.myName}> 树也穿雨衣？
{gn.monName}: 里面是树。[l]外面是防水的树。
