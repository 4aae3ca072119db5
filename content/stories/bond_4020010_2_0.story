; 陶瓮, bond 2: it has something in its belly that it never showed.
event true
bg bg_farm
right keeper_calm
left 4020010
{gn.monName}: 我肚子里有样东西，一直没好意思给您看。
{gn.myName}> 很贵重？
{gn.monName}: 不值钱，不值钱。[l]就是怕它冷。
? 等天暖和再看 -> no
? 给它做床被子 -> yes
[yes]
{gn.monName}: 哎呀，惊动您了。两匹【云絮布】就好。[l]它个子小。
end
[no]
event false
{gn.monName}: 您想得周到。[l]我跟它说一声。
