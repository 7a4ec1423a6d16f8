namespace Mirevo.Client.Battle;

/// <summary>Who fights whom on the board that is shown.</summary>
public partial class UIBattleInfoPanel
{
    public ScrollRoleText Text_PlayerName, Text_MatchPlayerName;
    public RectNode PlayerHead, MatchPlayerHead;

    UIHeadBoxItem? _playerHead, _enemyHead;

    /// <summary>Null before there is an opponent, and against creeps.</summary>
    public static ChessPlayerBridge? GetCurEnemeyPlayer() => BattleLogicHelper.GetPlayer((uint)Player!.playerCPPCore.current_enemy);

    /// <summary>The opponent is known from the moment in which the pieces arrive.</summary>
    public void FreshMatchPlayerName()
    {
        var round = BattleLogicHelper.Context.currentRound;
        var isCreepRound = BattleLogicHelper.IsCreepRound(round);
        var isOut = Player is { playerCPPCore.is_dead: true }; // nobody comes any more
        var isKnown = !isCreepRound && !isOut && _curState is ShowState.FightInit or ShowState.Fight or ShowState.Finish;
        var enemy = isKnown && Player is not null ? GetCurEnemeyPlayer() : null;
        Write(Text_PlayerName, Player?.Data.UserName);
        Write(Text_MatchPlayerName,
            isOut ? null
                : isCreepRound ? RoundCreepConfigItem.GetCreepRoundName(round)
                : isKnown ? enemy?.Data.UserName
                : Localization.GetText("UIBattle_Info_02"));
        ShowHead(ref _playerHead, PlayerHead, Player);
        ShowHead(ref _enemyHead, MatchPlayerHead, enemy);
    }

    static void Write(ScrollRoleText place, string? name)
    {
        place.Node.SetActive(!string.IsNullOrWhiteSpace(name));
        place.SetText(name);
    }

    static void ShowHead(ref UIHeadBoxItem? head, RectNode place, ChessPlayerBridge? player)
    {
        place.SetActive(player is not null);
        if (player is not null)
            (head ??= PlayerHeads.Take(place))?.InitUI(player.Data.HeadIconId, player.GetShowItem(ITEMTYPE.HeadPicFrame), null);
    }

    void ReturnHeads()
    {
        PlayerHeads.Return(ref _playerHead);
        PlayerHeads.Return(ref _enemyHead);
    }
}
