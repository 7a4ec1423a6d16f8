namespace Mirevo.Client.Battle;

/// <summary>
/// What is said and what happens in a match, as lines that fly over the table. The player decides which, how fast and how far down.
/// </summary>
[ResourceConfig("UI/Templates/Common/UIBarragePanel"), Until(Stay.Battle)]
public class UIBarragePanel : UIMenu<UIBarragePanel>
{
    /// <summary>From so many free lanes on, the uppermost is taken.</summary>
    const int ManyFree = 5;

    const int LanesOfOnlookers = 2;

    const float AboveBottom = 100, SlowestPace = .5f;

    /// <summary>Of the screen: remains free with the slider at 0, and when the player wants the upper half only.</summary>
    const float LeastFree = .35f, LowerHalf = .5f;

    /// <summary>From the top.</summary>
    public List<UIBarrageElement> FightBarrageList = [];

    /// <summary>Nothing flies for now. For the tutorial.</summary>
    [NotAuthored] public bool IsForbiddenBarrage;

    /// <summary>What happens in the match is told here.</summary>
    [NotAuthored] public bool IsOpenBattleBarrage = true;

    readonly List<UIBarrageElement> _freeLanes = [];
    int _usedLanes;
    bool _isUpperHalf;
    float _position;

    static GameSettings Settings => GameSettings.Instance;

    /// <summary>Something that a player has said.</summary>
    public void SendBattleText(ChatMsgData message)
    {
        if (Settings.allBullet && Settings.fightBullet)
            EmitBarrage(UIBarrageElement.Said(message), Lines.OfMatch);
    }

    /// <summary>Something that an onlooker has said. The player chooses which of them count.</summary>
    public void SendWatchText(ChatMsgData message)
    {
        var isWanted = (GameSettings.SpectatorBullet)Settings.spectatorBullet switch
        {
            GameSettings.SpectatorBullet.All => true,
            GameSettings.SpectatorBullet.Public => ChatMgr.Instance.IsPublicWatchChat(message.MsgId),
            GameSettings.SpectatorBullet.Competitor => ChatMgr.Instance.IsCurLockPlayerWatchChat(message.MsgId),
            _ => false,
        };
        if (Settings.allBullet && isWanted)
            EmitBarrage(UIBarrageElement.Said(message), Lines.OfOnlookers);
    }

    /// <summary>A private message to the player.</summary>
    public void SendPrivateText(ChatMsgData message)
    {
        if (Settings.allBullet && Settings.privateBullet)
            EmitBarrage(UIBarrageElement.Said(message), Lines.ToPlayer);
    }

    /// <summary>Something that has happened.</summary>
    /// <param name="contents">Texts, sprites and lists of sprites, from left to right.</param>
    public void SendSystemText(object?[] contents)
    {
        if (IsOpenBattleBarrage && Settings.allBullet && Settings.systemBullet)
            EmitBarrage(contents, Lines.OfMatch);
    }

    protected override void OnInitialize()
    {
        When(Settings.allBulletSetChangeCallback, OnAllChanged);
        When(Settings.bulletPositionAdjustSetChangeCallback, position => PlaceLanes(_isUpperHalf, position));
        When(Settings.halfBulletSetChangeCallback, isUpperHalf => PlaceLanes(isUpperHalf, _position));
        When(MatchChat.Instance.Flying, SendBattleText);
        When(MatchChat.Instance.FlyingOfOnlookers, SendWatchText);
        When(MatchChat.Instance.FlyingToPlayer, SendPrivateText);
        PlaceLanes(Settings.halfBullet, Settings.bulletPositionAdjust);
    }

    void OnAllChanged(bool isOn)
    {
        if (!isOn)
            FightBarrageList.ForEach(static lane => lane.Clear());
    }

    /// <param name="position">How far down the lines may come: 1 uses almost all of the screen.</param>
    void PlaceLanes(bool isUpperHalf, float position)
    {
        (_isUpperHalf, _position) = (isUpperHalf, position);
        var bottom = isUpperHalf ? RectNode.Size.Y * LowerHalf
            : float.Lerp(RectNode.Size.Y * LeastFree, AboveBottom, Math.Clamp(position, 0, 1));
        _usedLanes = Math.Max(1,
            FightBarrageList.FindLastIndex(lane => RectNode.Size.Y + lane.RectNode.AnchoredPosition.Y - lane.RectNode.Size.Y >= bottom)
                + 1);
    }

    void EmitBarrage(object?[] contents, Lines kind)
    {
        if (IsForbiddenBarrage)
            return;
        var (first, end) = LanesOf(kind);
        _freeLanes.Clear();
        for (var i = first; i < end; i++)
            if (FightBarrageList[i].EmitCoolTime <= 0)
                _freeLanes.Add(FightBarrageList[i]);
        var lane = _freeLanes.Count switch
        {
            0 => FightBarrageList.Take(first..end).MinBy(static lane => lane.EmitCoolTime)!,
            >= ManyFree => _freeLanes[0],
            var count => _freeLanes[Random.Shared.Next(count)],
        };
        lane.EmitBarrage(contents, Settings.manuallyBullet ? Settings.bulletDenseAdjust + SlowestPace : 1);
    }

    /// <summary>
    /// Private messages have the uppermost lane, onlookers the next ones, as long as the player wants to see them and enough are left. So
    /// nobody's lines have to wait for those of others.
    /// </summary>
    (int First, int End) LanesOf(Lines kind)
    {
        var toPlayer = Settings.privateBullet ? 1 : 0;
        var ofOnlookers = Settings.spectatorBullet != 0 ? LanesOfOnlookers : 0;
        var shared = toPlayer + ofOnlookers;
        return _usedLanes < 2 * shared ? (0, _usedLanes) : kind switch
        {
            Lines.ToPlayer => (0, toPlayer),
            Lines.OfOnlookers => (toPlayer, shared),
            _ => (shared, _usedLanes),
        };
    }

    enum Lines { OfMatch, OfOnlookers, ToPlayer }
}
