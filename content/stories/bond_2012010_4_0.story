; 炭丸, bond 4: it reaches up to the keeper's knees.
event true
bg bg_farm
right keeper_calm
left 2012010
{gn.monName}: 你每次都弯着腰抱我。
{gn.myName}> 你矮嘛。
{gn.monName}: 弯着的地方，是凉的。
? 我蹲下来抱 -> no
? 给你垫个凳子 -> yes
[yes]
{gn.monName}: 两块【老榆木芯】。[l]要站得久的。
end
[no]
event false
{gn.monName}: 蹲久了，腿会麻。[l]麻的，我还不会捂。
