; Home. The shadows had come to meet him. A lamp stays on.
bg bg_stage_0304
right keeper_calm
left ghost_happy
鬼先生: 到家了。原来那些影子，是来接我的同事。
right keeper_surprised
{gn.myName}> ……我们把他们打了一顿。
鬼先生: 他们很高兴。[l]说您叫得真响。
wait 500
right keeper_calm
left ghost_calm
鬼先生: 您回去那段，也没有灯吧？
? 没有 -> back
? 我不怕 -> brave
[back]
鬼先生: 那我送您。
wait 600
left ghost_surprised
鬼先生: ……然后，您再送我？
end
[brave]
鬼先生: 那我的灯不关。[l]您一回头，就看得见。
