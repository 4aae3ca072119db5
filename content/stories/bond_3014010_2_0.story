; 烛尾, bond 2: it lights the candles and goes. What comes afterwards?
event true
bg bg_farm
right keeper_calm
left 3014010
{gn.monName}: 问你个事。蜡烛吹完以后，还有什么？
{gn.myName}> 切蛋糕，聊天，收拾桌子。
left 3014010_surprised
{gn.monName}: 还有收拾桌子？！
wait 600
left 3014010_sad
{gn.monName}: 我点完就走。[l]后面的，一次都没看过。
? 下回早点去 -> no
? 那从头到尾看一次 -> yes
[yes]
left 3014010
{gn.monName}: 四点到五点，我空着。带块【蜂蜜麦饼】，当蛋糕。[l]一小块就行。
end
[no]
event false
{gn.monName}: 早去也没用。[l]后面在后面。
