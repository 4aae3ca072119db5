; Each watch is good for ten minutes.
bg bg_farm
right keeper_calm
left 2011010
{gn.myName}> 三只都拨了。[l]过去了半个钟头。
{gn.monName}: 它算了算。
wait 1500
{gn.monName}: 它添了一撇。
? 半个钟头，够一撇？ -> much
? 剩下的，我帮你写？ -> help
[much]
{gn.monName}: “撇得短。”它说。
-> rest
[help]
{gn.monName}: “不行。”它说，[l]“要一天一天写。”
[rest]
wait 900
{gn.myName}> 那还差三笔。
wait 1500
{gn.monName}: 它看了看你的门，又看了看你的鞋。
wait 1200
{gn.monName}: “下个月，”它说得很小声，
wait 900
{gn.monName}: “你不搬家吧？”
