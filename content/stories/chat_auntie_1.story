; What monsters like as a gift, and what they throw back.
bg bg_2
left auntie_happy
市场大婶: 给魔物送礼？听大婶的，不要钱。
? 送什么好？ -> good
? 什么不能送？ -> bad
[good]
市场大婶: 脆莓，笑一下。小鱼干，笑两下。贝壳，它等副歌。[l]毛线球？那你今天别想走了。
end
[bad]
left auntie_calm
市场大婶: 齿轮，铁锭，矿镐。它们以为要上班。
left auntie_surprised
市场大婶: 扔回来的时候，[l]可准了。
