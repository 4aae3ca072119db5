; 陶瓮, bond 3: a crack.
event true
bg bg_farm
right keeper_surprised
left 4020010
{gn.myName}> 你裂了一道缝！
{gn.monName}: 不碍事，见笑了。漏点风。[l]里头的各位说，正好凉快。
? 我来补 -> yes
? 怎么裂的？ -> how
[how]
{gn.monName}: 昨晚打雷。外头有只蜗牛，我让它也进来了。
{gn.monName}: 里头就……[l]热闹了一点。
[yes]
{gn.monName}: 那就拿泥抹抹。掺五撮【萤光粉】，补得牢。[l]别用好的，我配不上。
