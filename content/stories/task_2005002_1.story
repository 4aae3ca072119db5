; Plays until there are five pieces of 云絮布.
bg bg_market_5
left auntie_calm
市场大婶: 五匹【云絮布】。[l]云上面，谁都不重。
