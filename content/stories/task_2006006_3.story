; Nobody sits still at supper, either. Next: the place that is hardest to draw.
bg bg_farm
right keeper_calm
left 1006010
絮球: 对不起。[l]一坐好，就想动。
out left
left 2011010
墨点: 谁要你们坐好？
wait 700
墨点: 那天，你们谁坐好了？
wait 1200
right keeper_happy
: 它就这么画。[l]打哈欠的，添汤的，数碗的。
