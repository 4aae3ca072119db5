; Balloons that were sold come back. Yes (also a skip) takes the quest.
event true
bg bg_fair
right keeper_calm
left auntie_sad
市场大婶: 卖出去的气球，又飘回来了！全挤在我摊子顶上。
? 挺好看的 -> no
? 它们想家？ -> home
? 我来想办法 -> yes
[home]
市场大婶: 想线。[l]它们嫌白的不好看。
[yes]
left auntie_happy
市场大婶: 找一个【七彩毛线球】！一只一种颜色，谁也别抢。
end
[no]
event false
left auntie_calm
市场大婶: 好看。[l]就是摊子刚才离地了。
