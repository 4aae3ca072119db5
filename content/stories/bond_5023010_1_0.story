; 磐角, bond 1: a walk. It takes up some room.
event true
bg bg_farm
right keeper_calm
left 5023010
{gn.monName}: 请问，可以陪您绕牧场走一圈吗？[l]我走路有点占地方。
? 等我一会儿 -> no
? 走吧 -> yes
[yes]
{gn.monName}: 劳驾带上三颗【脆莓】。一颗您的，一颗我的，[l]一颗给走不动的那位。
end
[no]
event false
{gn.monName}: 不急。我先站着。[l]……失礼，有人开始登我了。
