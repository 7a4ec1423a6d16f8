namespace Mirevo.Client.Social;

/// <summary>The messenger that started the game for a player, and the player's rank in its club.</summary>
public class MessengerMarks : UILink
{
    public Node Boot;
    public Image BootIcon, Vip;

    PlayerInfo? _player;

    public void Show(PlayerInfo player)
    {
        _player = player;
        Boot.SetActive(player.LaunchType != LAUNCHTYPE.LaunchGame);
        Vip.Node.SetActive(!player.GetParloVipTypeIsNone);
        if (Boot.ActiveSelf)
            BootIcon.SetSpriteDynamic(player.GetBootTypeSprite(needMinSprite: false));
        if (Vip.Node.ActiveSelf)
            Vip.SetSpriteDynamic(player.GetVipSprite);
    }

    /// <summary>Why the player gets more out of a match.</summary>
    public void ExplainBonus() => _player?.OnBootTypeClick();
}
