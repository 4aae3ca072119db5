; 糖糯: 看中的那一间
bg bg_farm
left 9001010
{gn.monName}: 我看中了一间。[r]朝南，有人说话，晚上留灯。
{gn.myName}> 谁的肚子？
{gn.monName}: 不是肚子。
wait 900
left 9001010_happy
{gn.monName}: 是您的窗台。
