; 空白晶 is transparent. Behind it stands somebody in a straw hat.
bg bg_pond
right keeper_calm
left 4021010
{gn.myName}> 磨好了。我举着，你看。
{gn.monName}: 高一点。往左。别抖。
wait 1400
{gn.monName}: 嗯。[l]我今天……戴了草帽？
right keeper_surprised
{gn.myName}> 那是我。这块是透明的。
wait 1500
{gn.myName}> 我去换一块。
{gn.monName}: 不用。
wait 900
right keeper_calm
{gn.monName}: 也不难看。[l]你可以继续举着。
