; How deep it is.
@ transparent
right keeper_calm
left soaker_calm
老泡: 昨天有人问我，池子深不深。
{gn.myName}> 您怎么说？
wait 600
老泡: 我说，到我这儿。
wait 700
left soaker_surprised
老泡: 他就走了。[l]我还没说完，我是坐着的。
