; 苔背, bond 2: nobody ever knocks at the landlord's.
event true
bg bg_farm
right keeper_calm
left 3015010
{gn.monName}: 问笔账。找房客，敲门。找房东，敲哪儿？
{gn.myName}> 你有门吗？
{gn.monName}: 没有。[l]所以八十年，没人敲过。
? 喊你一声就行 -> no
? 给你装个门铃 -> yes
[yes]
{gn.monName}: 两块【回声石】就够，敲一下响两下。[l]一下是敲门，一下是客气。
end
[no]
event false
{gn.monName}: 也行。轻点喊。[l]二楼在睡，一楼在听。
