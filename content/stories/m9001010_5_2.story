; 糖糯: 不急着搬
bg bg_farm
left 9001010
{gn.myName}> 你的理想呢？
{gn.monName}: 还在。哪天谁没力气了，您叫我。
wait 700
{gn.monName}: 我随时都能滚过去。[l]是下坡。
