using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>The players of a match while it loads. Each has a bar; those of computers follow a person's.</summary>
[ResourceConfig("UI/Templates/Battle/Loading/UIBattleLoading"), Until(Stay.Battle)]
public partial class UIBattleLoading : UIMenu<UIBattleLoading>
{
    /// <summary>A match on a player's map loads. Who knows the map calls <see cref="Describe"/>.</summary>
    public static readonly Signal<UIBattleLoading, WorkshopSetting> MapWanted = new();

    /// <summary>Name of the own player, or of the one being watched.</summary>
    public Color Green;

    /// <summary>Template of the icons.</summary>
    public UIBattleLoadingPlayerIcon Player;

    public Node PlayerNode;
    public CanvasGroup canvasGroup;
    public Text Tips, Text_Title;

    /// <summary>What the match waits for, if somebody knows.</summary>
    public Text loadingStateTip;

    /// <summary>A picture of a player's map, or of the server's: what is behind the players, and what makes it darker.</summary>
    public Node BgObj, OutlineImgObj;
    public UINetRawImage MapPicture;

    /// <summary>Name of the map.</summary>
    public Text pattern;

    /// <summary>Hidden if the author has written nothing.</summary>
    public Node WorkshopDesTextObj;
    public Text WorkshopDesText;

    readonly List<UIBattleLoadingPlayerIcon> _playerIcons = [];
    List<PlayerReadyInfo> _playerList = [];
    BattleCreateInfo _battleCreateInfo;
    FastRandom _random;
    bool _isReConnection;

    /// <summary>Whether all players are complete.</summary>
    public bool IsReady => _playerIcons.TrueForAll(static icon => icon.IsReady);

    /// <summary>Fills the screen. Every client of a match gets the same order, because all have the same generator.</summary>
    public IEnumerator Loading(BattleCreateInfo info, FastRandom ran, bool reConnection)
    {
        (_battleCreateInfo, _random, _isReConnection) = (info, ran, reConnection);
        yield return null; // building the icons has taken a frame already
        RandomTips();
        ShowMap(info.Workshop);
        canvasGroup.Alpha = 1;
        _player = _playerList.Find(static player => !player.Data.IsComputer)?.Data;
        if (string.IsNullOrEmpty(SelfPlayerInfo.WatchUserId))
            SelfPlayerInfo.WatchUserId = _player?.UserId ?? "";
        Place();
    }

    /// <param name="idxId">Number of the player in the match.</param>
    public void UpdateProgress(uint idxId, uint progress)
    {
        if (_playerIcons.Find(icon => icon.PlayerData?.id == idxId) is { } icon)
            icon.ProgressValue = progress;
    }

    /// <summary>Says on which map the match is played.</summary>
    /// <param name="picture">Its address.</param>
    /// <param name="description">Empty if the author has written nothing.</param>
    public void Describe(string name, string picture, string description)
    {
        pattern.Content = name;
        MapCover.Show(MapPicture, picture);
        WorkshopDesTextObj.SetActive(description != "");
        WorkshopDesText.Content = description;
    }

    public void SetObjIsShow(bool isShow)
    {
        BgObj.SetActive(isShow);
        OutlineImgObj.SetActive(isShow);
    }

    protected override void OnInitialize()
    {
        _playerList = BattleLoadingState2.Instance.PlayerList;
        Player.Node.SetActive(false);
        while (_playerIcons.Count < _playerList.Count)
        {
            var icon = Player.Node.Copy(PlayerNode);
            icon.SetActive(true);
            _playerIcons.Add(icon.Get<UIBattleLoadingPlayerIcon>()!);
        }
        _silentSince = Time.Real + Patience;
        canvasGroup.Alpha = 0;
        Text_Title.Content = Localization.GetText("Loading_Titles");
    }

    void ShowMap(WorkshopSetting? map)
    {
        SetObjIsShow(map != null);
        if (map == null)
            ShowAdvert();
        else
            MapWanted.Invoke(this, map);
    }

    /// <summary>One that hasn't been downloaded yet waits for another match.</summary>
    void ShowAdvert()
    {
        if (IsNewcomer || SelfPlayerInfo.GetAdsData() is not { } advert || !UINetRawImage.HasPicture(advert.Res))
            return;
        SetObjIsShow(true);
        pattern.Content = Localization.GetCfgText(advert.Title);
        MapCover.Show(MapPicture, UINetRawImage.InOwnLanguage(advert.Res));
        SelfPlayerInfo.ReqShowAds(advert);
    }

    /// <summary>Players without teams stand in a random order.</summary>
    void Place()
    {
        var (players, places) = (Order(), Order());
        if (CfgDataMgr.Instance.GetModeCampPlayerCount(ModeOf(_battleCreateInfo), _battleCreateInfo.MeleeRule) <= 1)
        {
            Shuffle(players);
            _random.InitSeed((ulong)_random.NextRandom());
            Shuffle(places);
        }
        for (var i = 0; i < players.Length; i++)
        {
            var player = _playerList[players[i]].Data;
            var icon = _playerIcons[places[i]];
            icon.Init(player, _battleCreateInfo, ProgressAtStart(player));
            icon.PlayAnim(icon.InitScale, icon.TargetScale, icon.Duration, icon.Curve);
            if (player.IsComputer)
                AddComputer(icon);
        }
    }

    /// <summary>A melee, in rooms of friends too.</summary>
    internal static PVPMODE ModeOf(BattleCreateInfo info) => info.PvpMode != PVPMODE.Custom ? info.PvpMode
        : info.CustomSubMode < BattleCreateInfo.FirstMeleeRule ? (PVPMODE)info.CustomSubMode : PVPMODE.Melee;

    /// <summary>Only somebody who is loading too has to be waited for.</summary>
    uint ProgressAtStart(Battle2PlayerData player)
    {
        if (_battleCreateInfo.IsWatch)
            return player.UserId.Length > 0 && player.UserId == SelfPlayerInfo.WatchUserId ? 0u : 100;
        var othersAreReady = _isReConnection || BattleConnector.Instance.State == BattleConnector.ConnectionState.Offline;
        return othersAreReady && !SelfPlayerInfo.IsSelf(player.UserId) ? 100u : 0;
    }

    int[] Order() => [.. Enumerable.Range(0, _playerList.Count)];

    void Shuffle(int[] order)
    {
        for (var i = 0; i < order.Length; i++)
        {
            var other = _random.NextInt(order.Length);
            (order[i], order[other]) = (order[other], order[i]);
        }
    }
}
