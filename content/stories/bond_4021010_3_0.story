; 月鹿, bond 3: a cloud covered half of the moon. It doesn't show itself.
event true
bg bg_farm_night
right keeper_calm
: 干草堆后面，露出一只角。
{gn.monName}: 别过来。昨晚，月亮被云挡住了一半。
{gn.myName}> 所以呢？
{gn.monName}: 只长了左边。
? 我有办法 -> yes
? 让我看看 -> look
[look]
{gn.monName}: 你可以不看。
[yes]
{gn.myName}> 三根【晒干的木枝】就行。[l]你先在后面坐着。
{gn.monName}: 我本来就坐着。
