; 灯羽, bond 1: it has written to who stands beside it.
event true
bg bg_farm
right keeper_calm
left 2008010
{gn.monName}: 亲爱的{gn.myName}：我寄的信，你收到了吗？
{gn.myName}> 没有啊。
{gn.monName}: 又及：我收到了。
wait 900
: 信封上写着：“{gn.myName}收，旁边。”[l]底下盖了个章：“旁边”不是地址。
? 直接跟我说不就行了 -> no
? 那就钉块牌子 -> yes
[yes]
{gn.monName}: 亲爱的{gn.myName}：要两根【晒干的木枝】。[l]又及：一根写“旁”，一根写“边”。
end
[no]
event false
{gn.monName}: 亲爱的{gn.myName}：那就没有信封了。[l][r]又及：你好。
