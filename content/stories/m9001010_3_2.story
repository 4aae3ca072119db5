; 糖糯: 再看看
bg bg_farm
left 9001010
{gn.monName}: 今天看了第十九个肚子。[r]宽敞，安静，会唱歌。
{gn.myName}> 那就定了？
wait 700
{gn.monName}: ……再看看。
