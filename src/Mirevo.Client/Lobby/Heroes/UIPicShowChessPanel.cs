/*
 * Works through a queue of hero ids, presenting each at its highest reached star with a sound, a
 * figure and stars that pop in. OpenUI enters the lobby state, ShowUI passes the ids to InitUI,
 * and InitUI fills the queue and calls ShowHero for the first. Every further call of ShowHero,
 * such as by the back key, takes the next id, until an empty queue closes the window.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Presents heroes of whom the player has reached all stars, one after the other.</summary>
[Until(Stay.Page), ResourceConfig("UI/Templates/Hall/PicBook/UIPicShowChessPanel")]
public class UIPicShowChessPanel : UIMenu<UIPicShowChessPanel>, IScreen<UIPicShowChessPanel>
{
    const string Sound = "Sound/UI:expgetpopup";
    const float DropTime = .3f;

    public Text heroNameText, titleText;
    public Node[] starObj = [];

    /// <summary>Sharing still earns today's reward.</summary>
    public Node Tips;
    public Node btnShare;

    readonly Queue<uint> _heroIds = [];
    ChessCardRes? _currentChess;
    CRoleObjectPicModel? _roleObj;

    /// <param name="ids">A list of heroes. Without any nothing opens.</param>
    public static void OpenUI(object? ids)
    {
        if (ids is List<uint> { Count: > 0 })
            HallPicShowChess.Enter(ids);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg)
    {
        if (arg is not List<uint> { Count: > 0 } ids)
            return;
        ShowPopup();
        Instance?.InitUI(ids);
    }

    public void InitUI(List<uint> ids)
    {
        // Drops ids left from an earlier list, so that only the new heroes follow.
        _heroIds.Clear();
        ids.ForEach(_heroIds.Enqueue);
        ShowHero();
    }

    /// <summary>The next one. After the last the window closes.</summary>
    public void ShowHero()
    {
        // The lobby state is left before the window closes, as GoBack belongs to the state that
        // OpenUI entered.
        if (!_heroIds.TryDequeue(out var id))
        {
            HallPicShowChess.GoBack();
            Close();
            return;
        }
        // Marked before the card is looked up, so an id without a card counts as presented too.
        ChessCardResManager.MarkPresented(id);
        AudioManager.PlayEffect(Sound);
        var cards = ChessCardResManager.Instance;
        // Caps the reached star at the hero's MaxStar: 4 reached with a maximum of 3 gives 3.
        // Without a card at star 1 the cap is 0.
        var star = Math.Min(SelfPlayerInfo.ChessUnlockInfo.GetChessUnlockMaxStar(id), (uint)(cards.GetResByCardId(id, 1)?.MaxStar ?? 0));
        // An id without a card is logged and skipped by going on to the next. Each call removes
        // one id, so this ends at the latest with the empty queue.
        if (cards.GetResByCardId(id, star) is not { } hero)
        {
            Log.Error($"No  ChessmanCardRes  By  {id}");
            ShowHero();
            return;
        }
        titleText.Content = Localization.GetText("PicBook_LockStar", star);
        _currentChess = hero;
        heroNameText.ShowName(hero);
        for (var i = 0; i < starObj.Length; i++)
        {
            // Star 2 activates places 0 and 1. Each starts at scale zero and grows one DropTime
            // after the one before, at .3, .6 and .9 seconds; tweens still running for the
            // previous hero are stopped first, or they would compete for the scale.
            starObj[i].SetActive(star > i);
            starObj[i].LocalScale = Vector3.Zero;
            Tween.KillAll(starObj[i]);
            Tween.Scale(starObj[i], 1, DropTime).SetDelay((i + 1) * DropTime).SetEase(Ease.OutBack);
        }
        Release();
        _roleObj = new CRoleObjectPicModel(new ShowHeroCardItemData { CurCardRes = hero });
    }

    public void OnClickShareBtn() => UIShareCommon.OpenUI(AttachTab.UISharePicBookChess, _currentChess);

    protected override void OnVisable()
    {
        // Back moves on to the next hero and closes the window only after the last.
        When(BackKey.Pressed, ShowHero);
        When(SelfPlayerInfo.UpdateShareRewardTip, _ => ShowShareReward());
        btnShare.SetActive(OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareChessImg));
        ShowShareReward();
    }

    protected override void OnInvisable()
    {
        Release();
    }

    void ShowShareReward() => Tips.SetActive(SelfPlayerInfo.ShareRewardIsGet((int)DailyShareType.Chess));

    void Release()
    {
        _roleObj?.Dispose();
        _roleObj = null;
    }
}

public class HallPicShowChess : BriefScreenState<HallPicShowChess, UIPicShowChessPanel>;
