; 雨天的叶耳: 最深的水坑
bg bg_farm
left 1001011
{gn.monName}: 那个水坑我量过了，到膝盖。
{gn.myName}> 用什么量的？
{gn.monName}: 膝盖。
