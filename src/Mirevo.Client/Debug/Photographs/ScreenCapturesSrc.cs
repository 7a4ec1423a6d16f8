namespace Mirevo.Client.Debug;

/// <summary>Where the game is photographed. The values are bits of a stored number.</summary>
public enum ScreenCapturesSrc
{
    HallMain = 0,
    Mall = 1,
    PopupAward = 2,
    Book = 3,
    BattleScene = 4,
    BattleShop = 5,
    Count = 6,
}
