; Six full stops in a row are something else.
bg bg_farm
right keeper_calm
left 2011010_sad
{gn.myName}> 六块都送去了。他回了信。
wait 900
{gn.myName}> “六块都很圆。[l]我都用上了。”
wait 1800
{gn.monName}: “那就是写完了。”它说。
wait 1200
{gn.myName}> 他把最后一行也抄来了。[l]你看不看？
? 念给它听 -> read
? 等它自己看 -> wait
[wait]
wait 2200
{gn.monName}: “你念。”它说，[l]“念慢一点。”
[read]
{gn.myName}> “汤还热着，他们又添了一碗……”
wait 2200
{gn.monName}: 它数了数最后面。
wait 700
{gn.monName}: 一，二，三，[l]四，五，六。
wait 1500
left 2011010_happy
{gn.monName}: “还早呢。”它说。
