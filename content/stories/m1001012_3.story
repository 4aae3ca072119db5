; 开饭的叶耳: 多一个碗, as on that evening (task_1005010_2).
bg bg_farm
left 1001012
{gn.monName}: 一个，两个，三个……
{gn.myName}> 人都到齐了，还多一个碗？
{gn.monName}: 给还在路上的。[l]我先戴着，碗就不会凉。
