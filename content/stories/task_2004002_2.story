; A single cocoa, from the other side. And somebody for the other half.
bg bg_4
right keeper_calm
left watchman_calm
守夜人: 呼……一份……热可可……
wait 1500
left watchman_surprised
守夜人: 买到了！[l]……杯子呢？
{gn.myName}> 留在梦里了。
wait 700
left watchman_sad
守夜人: 钱也留在那儿了。
? 我坐你对面吧 -> sit
? 再睡一次？ -> again
[sit]
left watchman_happy
守夜人: 老板！双份！
-> end
[again]
守夜人: 不了。刚才梦里也在下雪，[l]对面也没有人。
wait 600
right keeper_happy
{gn.myName}> 现在有了。
[end]
wait 700
: 两杯都没有凉。
