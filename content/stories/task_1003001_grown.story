; Tall enough: the ranch has level 21. Next: the ticket.
@ transparent
left usher_happy
检票员: 二十一级，够得着了。[l]正好我也踮累了。
