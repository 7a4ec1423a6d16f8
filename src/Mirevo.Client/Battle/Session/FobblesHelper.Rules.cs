namespace Mirevo.Client.Battle;

public static partial class FobblesHelper
{
    /// <summary>The match is one for beans.</summary>
    public static bool FobblesModeEnable => BattleLogicHelper.CreateInfo is { FobblesMode: true };

    /// <summary>The local user may not know this piece.</summary>
    [Pending]
    public static bool CheckChessUIDataMaskEnable(UIChessData data) => false;
}
