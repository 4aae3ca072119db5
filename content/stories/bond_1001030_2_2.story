; It has seen the real sea, and couldn't hear itself there (m1001030_5_1).
bg bg_farm
right keeper_calm
left 1001030
{gn.myName}> 开了。
sound effect_windy 0.4
wait 1200
: 角里起了一个浪。[l]有指甲那么大。
wait 1500
{gn.myName}> ……它怎么没声音？
{gn.monName}: 它在等浪过来。
wait 1200
sound bubble_joy
: 咕噜！
left 1001030_happy
{gn.monName}: 冲上去了。
? 冲得真高！ -> high
? 没呛着吧？ -> choke
[high]
{gn.monName}: 它说，看见你的帽子了。
-> sea
[choke]
{gn.monName}: 它是鱼。
[sea]
left 1001030
wait 900
{gn.myName}> 真的海，浪比房子还大。
{gn.monName}: 它去看过。[l]它喊了一声，没有人听见。
wait 1200
sound bubble_hello2
: 咕噜——
{gn.myName}> 哎！
wait 1500
left 1001030_happy
{gn.monName}: 它说，[l]海这么大，刚刚好。
