namespace Mirevo.Client.Battle;

/// <summary>Stands for a player who is met a second time in the same round, because the number of players is odd.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIBattlePlayerMirrory")]
public class UIBattlePlayerMirrory : Component
{
    public new ScrollRoleText Name;
    public Text MirroryText;
    public RectNode HeadPoint;
    public ButtonClickScale ClickScale_Self;

    /// <summary>What a folded list has no room for.</summary>
    public Node Wide;

    /// <summary>The place in the list that the copy goes to.</summary>
    [NotAuthored] public Node? BindPoint;

    UIHeadBoxItem? _playerIcon;

    public ChessPlayerBridge? Player { get; private set; }

    public void Initialize(ChessPlayerBridge player)
    {
        Wide.SetActive(true);
        Show(player);
    }

    /// <summary>Stands for somebody else than before.</summary>
    public void Show(ChessPlayerBridge player)
    {
        if (player == Player)
            return;
        PlayerHeads.Return(ref _playerIcon);
        Player = player;
        Name.SetText(player.Data.UserName);
        _playerIcon = PlayerHeads.Take(player, HeadPoint);
    }

    public void UnInitialize()
    {
        PlayerHeads.Return(ref _playerIcon);
        Player = null;
    }
}
