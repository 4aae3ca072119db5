; 苔背, bond 1: its tenants would like to meet the keeper.
event true
bg bg_farm
right keeper_calm
left 3015010
{gn.monName}: 各位房客想见见你。[l]主要是二楼。
{gn.myName}> 要带点什么吗？
{gn.monName}: 三户蜗牛，三颗【脆莓】。蚂蚁那家不用带，[l]他们自己会搬。
? 改天登门 -> no
? 我这就准备 -> yes
[yes]
{gn.monName}: 记上了：有客。[l]我叫他们现在开始下楼。
end
[no]
event false
{gn.monName}: 不急。[l]他们出来迎你，也得走到后天。
