; 糖糯: 今天的汤
bg bg_farm
left 9001010
{gn.monName}: 锅里要是缺一点甜的，您可以说。
{gn.myName}> 今天是咸汤。
sound none_joy
{gn.monName}: 太好了！
wait 500
{gn.monName}: 我是说，[l]太可惜了。
