; 米糯: 撒芝麻
bg bg_farm
left 9001020
{gn.myName}> 你身上怎么都是芝麻？
{gn.monName}: 正装。
