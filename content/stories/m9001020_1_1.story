; 米糯: 吃我
; 它是谁：还没长大的糖糯，急着当肌肉。
; 它怎么说话：喊口号，报名，躺好。
; 它的秘密：它怕自己不好吃。
bg bg_farm
left 9001020
sound none_joy
shake left 0 10 0.85
{gn.monName}: 吃我！吃我！
{gn.myName}> 现在才早上八点。
{gn.monName}: 早饭也行！
