; In the middle of the fight at 愿望分拣站: the urn has given the first wish back, and goes on until somebody shuts it.
@ transparent
left 4020010
退件口: 收件人：明天。[l]查无此人，退回。
wait 500
退件口: 后面还有四十年的。[l]嫌多？拖个魔物来，把我盖上。
