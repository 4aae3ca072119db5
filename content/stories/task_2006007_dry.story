; The ink has to dry. Plays until level 38.
@ transparent
left 2011010
墨点: 别碰，没干。[l]牧场满三十八级，再来看。
? 吹一吹？ -> blow
? 画得怎么样？ -> how
[blow]
墨点: 你吹的是我。
end
[how]
墨点: 哼。
wait 900
left 2011010_happy
墨点: ……还行。
