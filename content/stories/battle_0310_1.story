; In the middle of the fight at 摩天轮: after two rounds comes what keeps it going.
@ transparent
left 9998023
惯性: 停？
wait 500
惯性: 停……[l]往哪个方向？
