; The second fastest.
bg bg_4
left xiaochao_happy
小潮: 我现在洗碗，全湾第二快。
? 第一是谁？ -> who
? 怎么练的？ -> how
[who]
小潮: 海。[l]它一趟就洗一整片沙滩。
end
[how]
left xiaochao_sad
小潮: 输出来的。
