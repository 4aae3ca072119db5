; 潮鼓, bond 1: it has always beaten itself.
event true
bg bg_farm
right keeper_calm
left 4018010
sound effect_damutong1
{gn.monName}: 咚。六点整。
{gn.myName}> 每次都是你自己敲自己？
{gn.monName}: 咚。六点钟，别人都不愿意。
? 六点我还在睡 -> no
? 明天我来敲 -> yes
[yes]
{gn.monName}: 咚。请带两根【晒干的木枝】。[l]轻一点。
end
[no]
event false
{gn.monName}: 咚。知道。[l]所以那一下，我敲得很小声。
