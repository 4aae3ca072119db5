; Tall enough: the ranch has level 18. Next: the ticket.
@ transparent
left usher_happy
检票员: 十八级，够得着了。[l]正好我也踮累了。
