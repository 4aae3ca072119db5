; Home again, by way of a whale.
bg bg_farm
right keeper_calm
left 5024010
{gn.myName}> 四位都请来了。怎么送上去？
{gn.monName}: 嗯——
sound whoosh
shake left 0 10 0.9
right keeper_surprised
{gn.myName}> 你喝掉了？！
wait 900
left 5024010_surprised
{gn.monName}: 嗝。
wait 700
: 四朵小云，从它头顶一朵一朵冒出来，[l]往上去了。
right keeper_happy
{gn.myName}> 它们还会掉下来吗？
left 5024010
{gn.monName}: 嗯——会。
wait 900
{gn.monName}: 它们说，从你家树梢看下去，[l]有人在挥锅铲。
