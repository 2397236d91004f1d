"""The bidding of the player auction: on the hall's stage the player in a golden frame, and the club's prices on the board."""
import home  # its glyphs
from library import GOLD, NIGHT, Library, dot, field, guide, left, line, part, path, placed, rect, sign, use

VELVET, ROPE, BRASS = ('#5c0f18', '#8c1c28', '#4a0c16'), '#d9a53a', '#c9962f'
BOARD, FORM = (236, 84, 708), (236, 422, 708)  # x, y, width


def price_field(label, x):
    return placed(label, x, 54, rect(0, 0, 176, 58, 'url(#sunk)', 12, f'stroke="{GOLD}" stroke-width="2"')
                  + field('priceTxt', 4, 6, 134, 48, 34, GOLD, 'end') + field('unit', 140, 14, 32, 32, 22, '#ffe9b8'))


def framed_player(art):
    """It hangs above the auctioneer on two ropes."""
    ropes = line('M60 60L52 92M168 60L176 92', ROPE, 4)
    return (art.glow(114, 172, 130, 110, '#ffe2a0', .5) + ropes + rect(22, 88, 184, 176, '#000000', 14, 'fill-opacity=".45"') + rect(22, 84, 184, 176, 'url(#gold)', 14)
            + rect(28, 90, 172, 164, '#7a4e12', 10) + rect(31, 93, 166, 158, '#1c0d10', 8) + guide('pos_player', 26, 88, 176, 168))


def board(art):
    x, y, width = BOARD
    bolts = ''.join(dot(a, b, 5, '#ffe9a8') for a in (x + 14, x + width - 14) for b in (y + 14, y + 314))
    return (rect(x, y + 4, width, 328, '#000000', 18, 'fill-opacity=".45"') + rect(x, y, width, 328, art.down(*VELVET), 18, f'stroke="{BRASS}" stroke-width="4"') + bolts
            + sign('gavel', x + 50, y + 28, 34, GOLD, VELVET[1]) + left('myBids', x + 76, y + 10, 500, 36, 24, '#ffe9b8') + guide('scroll', x + 37, y + 52, 660, 270))


def bidding():
    art = Library('auctionBidding')
    x, y, width = FORM
    lectern = rect(x, y + 4, width, 126, '#000000', 16, 'fill-opacity=".45"') + rect(x, y, width, 126, art.down('#a5652e', '#5f3212'), 16, f'stroke="{BRASS}" stroke-width="2"') + rect(x + 8, y + 8, width - 16, 40, NIGHT, 10, 'fill-opacity=".9"')
    entry = part('entry', left('enterBid', 16, 10, 370, 38, 25) + field('tokens', 390, 14, 302, 32, 20, '#ffe9b8', 'end') + left('fromMsg', 20, 67, 54, 33, 22, '#fff0d0') + price_field('price1', 78)
                 + guide('pos_check', 280, 62, 42, 42) + left('rangeMsg', 330, 67, 84, 33, 22, '#fff0d0') + price_field('price2', 420)
                 + guide('okBtn', 269, 146, 170, 60), f'transform="translate({x} {y})"')
    result = part('result', left('bidend', 16, 10, 670, 38, 25) + rect(12, 56, 684, 58, NIGHT, 12, 'fill-opacity=".7"') + left('winnerMsg', 24, 68, 80, 33, 22, '#ffe9b8') + left('winner', 106, 62, 290, 44, 30)
                  + left('priceMsg', 420, 68, 80, 33, 22, '#ffe9b8') + left('price', 502, 62, 190, 44, 30, GOLD), f'transform="translate({x} {y})"')
    art.symbol('Auction_BidBack', path('M24 20h9l-7 36h-9z', '#f58428') + path('M37 20h5l-7 36h-5z', '#f58428', .45) + left('title', 48, 17, 500, 46, 30) + use('Source_Close_Btn', 'btn_close', 886, 10)
               + guide('pos_keypad', 644, 112, 292, 304) + framed_player(art) + board(art) + lectern + entry + result)
    art.symbol('Auction_Price', rect(0, 0, 120, 58, '#2a070d', 10, 'fill-opacity=".75" stroke="#a8662a" stroke-opacity=".55" stroke-width="1.5"')
               + part('filled', rect(0, 0, 120, 58, 'url(#gold)', 10) + rect(3, 3, 114, 24, 'url(#shine)', 8)) + field('priceTxt', 2, 12, 116, 34, 23, '#4a2c04'))
    return art
