; 苔背, bond 4: the landlord would like to rent something.
event true
bg bg_farm
right keeper_calm
left 3015010
{gn.monName}: 做了八十年房东，我想当一回房客。
{gn.myName}> 你看中哪儿了？
{gn.monName}: 你窗台底下那块。不大，[l]看得见灯。
? 那儿还没扫 -> no
? 租给你 -> yes
[yes]
{gn.monName}: 按规矩，要钉块门牌。两块【老榆木芯】。[l]字你写，我的字占地方。
end
[no]
event false
{gn.monName}: 不用扫。[l]我走到那儿，它又脏了。
