; 开饭的叶耳: 树不吃饭
bg bg_farm
left 1001012
{gn.myName}> 树不是不吃饭吗？
{gn.monName}: 不吃。[l]碗是用来接雨的。
{gn.myName}> 那餐巾呢？
wait 600
{gn.monName}: ……有时候，下的是汤。
