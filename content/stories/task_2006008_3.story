; The letter gets its postmark. Next: the post, if there were anybody else to take it.
bg bg_4
right keeper_calm
left sunny_calm
太阳: 没有邮戳，寄不走的。
wait 600
太阳: 来，杯子底下垫一下。
wait 900
: 信上多了一圈茶。[l]圆圆的，毛着边。
left sunny_happy
太阳: 像不像我？
