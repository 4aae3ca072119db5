; The tavern serves cocoa in twos; singles there are only in dreams. Yes (also a skip) takes the quest.
event true
bg bg_4
right keeper_calm
left watchman_sad
守夜人: 我一个人来的，只想要一份热可可。
{gn.myName}> 这儿只卖双份。
守夜人: 单份只在梦里供应。[l]可我下了班，睡不着。
? 喝茶吧 -> no
? 喝双份不行吗？ -> two
? 我帮你睡着 -> yes
[two]
守夜人: 另一份对面没有人。[l]它会凉的。
[yes]
left watchman_happy
守夜人: 带三把【碎梦砂】来。别人剩的梦，我不挑。
end
[no]
event false
left watchman_calm
守夜人: 茶也是双份的。
