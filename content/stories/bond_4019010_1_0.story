; 炉熊, bond 1: nobody leaves its table with cold hands.
event true
bg bg_hearth
right keeper_calm
left 4019010
{gn.monName}: 来来来，坐。今天客人多。
{gn.myName}> 都有谁？
{gn.monName}: 你。[l]还有你等会儿碰见的。
{gn.monName}: 外头冷，走的时候总得揣点热的。帮我捡三块【河心卵石】？
? 先吃完这个 -> no
? 我这就去 -> yes
[yes]
{gn.monName}: 吃一个再去。[l]两个。路上还有一个。
end
[no]
event false
{gn.monName}: 对对对，先吃。趁热。石头又不会凉。[l]它本来就是凉的。
