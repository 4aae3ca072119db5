; 米糯, bond 1: hoarse. The tavern serves what is on the menu.
event true
bg bg_farm
right keeper_calm
left 9001020
{gn.monName}: ……吃……我……
{gn.myName}> 你嗓子怎么了？
{gn.monName}: 在酒吧门口……喊了一上午。[l]他们说，只点菜单上有的！
? 换一家喊？ -> ask
? 那就写上菜单 -> yes
[ask]
{gn.monName}: 换过！[l]温泉说，我不是肥皂！
? 那就写上菜单 -> yes
[yes]
{gn.monName}: 四片【蛋壳碎片】，当粉笔！[l]名字写大！感叹号写两个！
