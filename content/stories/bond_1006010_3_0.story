; 絮球, bond 3: it always says 我们好. It has stood in the rain.
event true
bg bg_farm
right keeper_calm
left 1006010
{gn.monName}: 我好。
right keeper_surprised
{gn.myName}> ……“我”？
{gn.monName}: 昨晚下雨，粘住了。
? 别的那些呢？ -> who
? 打个喷嚏试试？ -> sneeze
[who]
{gn.monName}: 不知道。[l]我喊了一圈，都是我。
-> yes
[sneeze]
{gn.monName}: 阿……[l]……湿的。打不响。
[yes]
{gn.myName}> 我去找五颗【火星晶】，给你暖一暖！
wait 700
{gn.monName}: 好。[l]……没有人反对。
