; The market's scales know two words. Both answers take the quest.
event true
bg bg_market_5
right keeper_calm
left auntie_angry
市场大婶: 流星论斤卖，可这秤只会说“好重”！
left auntie_sad
市场大婶: 星星听了，扭头就走。[l]今天走了六颗。
? 它说得对吗？ -> ask
? 我来想办法 -> yes
[ask]
left auntie_surprised
市场大婶: 嘘！[l]后面那颗还没走远。
? 我来想办法 -> yes
[yes]
left auntie_happy
市场大婶: 好孩子！土豆送你一颗。[l]论颗的，不用称。
left auntie_calm
市场大婶: 垫点软的，它嘴会不会软一点？
市场大婶: 五匹【云絮布】。[l]云上面，谁都不重。
