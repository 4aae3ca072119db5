; Mended, it shines where it was broken.
bg bg_farm_night
right keeper_calm
left 4020010
{gn.myName}> 补好了。看得出来吗？
{gn.monName}: 天这么黑，什么也看不——
wait 500
flash bg fff6c0 700
wait 700
right keeper_surprised
{gn.myName}> 裂的地方，在发光！
left 4020010_surprised
{gn.monName}: 哎呀。这怎么好意思。
wait 900
: 那天晚上，有两只迷路的絮球，看见那道光，[l]找到了家。
wait 900
left 4020010_happy
{gn.monName}: ……早知道，[l]早点裂了。
