; 糖糯, bond 4: what stands on its back, where it can't look.
event true
bg bg_farm
right keeper_calm
left 9001010
{gn.monName}: 我背上有一行字。劳驾您念一下。
{gn.myName}> “请在今晚十二点前吃完。”
wait 1500
{gn.monName}: ……字写得好看吗？
? 你看着很新鲜 -> no
? 过了十二点呢？ -> yes
[yes]
{gn.monName}: 就不能吃了。[l]今晚，我想穿得好一点。
{gn.monName}: 五撮【萤光粉】，当糖霜，撒背上。[l]正面我笑着就行。
end
[no]
event false
{gn.monName}: 谢谢。[l]这句话，请您明天再说一遍。
