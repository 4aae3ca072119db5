; 潮鼓, bond 4: an hour without a number.
event true
bg bg_farm
right keeper_calm
left 4018010
{gn.monName}: 咚。一天二十四点，漏了一点。
{gn.myName}> 漏了哪一点？
{gn.monName}: 咚。傍晚有一个。不在六点，也不在七点。
? 凑个整吧 -> no
? 给它画个记号 -> yes
[yes]
{gn.monName}: 咚。六撮【萤光粉】，画在肚皮上。[l]那个时候，天常常黑了。
end
[no]
event false
{gn.monName}: 咚。[l]凑不了。它最要紧。
