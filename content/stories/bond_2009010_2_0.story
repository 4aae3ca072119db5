; 风瞳, bond 2: it has heard of worthy rivals.
event true
bg bg_farm
right keeper_calm
left 2009010
{gn.monName}: 听说水里有一家子，从来不眨眼。
{gn.myName}> 鱼？
{gn.monName}: 小声点。[l]我还没准备好。
? 鱼没有眼皮 -> no
? 我请几位来 -> yes
[yes]
{gn.myName}> 五条【小鱼干】，行吗？
{gn.monName}: 还晒过？[l]……果然是高手。
end
[no]
event false
{gn.monName}: 规则没写要有眼皮。[l]……我回去再看看。
