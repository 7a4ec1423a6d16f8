namespace Mirevo.Client.Battle;

/// <summary>Names and faces of those who fight on the board that is shown.</summary>
sealed class Opponents(UIBattleInfoPanel hud)
{
    UIHeadBoxItem? _playerHead, _enemyHead;

    public void Show(bool isKnown)
    {
        var (player, round) = (BattleLogicHelper.LockPlayer, BattleLogicHelper.Context.currentRound);
        var isCreepRound = BattleLogicHelper.IsCreepRound(round);
        var isOut = player is { playerCPPCore.is_dead: true }; // nobody comes any more
        isKnown &= !isCreepRound && !isOut;
        var enemy = isKnown && player is not null ? UIBattleInfoPanel.GetCurEnemeyPlayer() : null;
        Write(hud.Text_PlayerName, player?.Data.UserName);
        Write(hud.Text_MatchPlayerName,
            isOut ? null
                : isCreepRound ? RoundCreepConfigItem.GetCreepRoundName(round)
                : isKnown ? enemy?.Data.UserName
                : Localization.GetText("UIBattle_Info_02"));
        ShowHead(ref _playerHead, hud.PlayerHead, player);
        ShowHead(ref _enemyHead, hud.MatchPlayerHead, enemy);
    }

    public void End()
    {
        PlayerHeads.Return(ref _playerHead);
        PlayerHeads.Return(ref _enemyHead);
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
}
