; A letter from the new home. The sand: task_2001000_3.
@ transparent
left auntie_happy
市场大婶: 你那只来信了。第一封，不收邮费。
right keeper_calm
信> 到了。不漏雨。
信> 门口的碗是我的。我闻出来的。
left auntie_sad
市场大婶: ……又进沙子了。
? 几粒？ -> ten
? 我也进了 -> me
[ten]
市场大婶: 十粒。[l]今天不还价。
end
[me]
市场大婶: 那一人五粒。
