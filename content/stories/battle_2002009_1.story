; In the middle of the bet with 小潮: her first monster has fallen.
@ transparent
left xiaochao_calm
小潮: 先倒一个。[l]正好，碗也先洗一个。
