/*
 * Presents the things of an award one after another, with buttons for what can follow. InitUI is
 * the way in: it stores the things and the callback, sets the buttons and starts LayOut, which
 * fills rows of cells over time and keeps the best thing for the end. Each button leaves through
 * End, which stops the routine, runs the callback and records the button. A new InitUI replaces a
 * layout that is still running.
 */
using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>Everything of an award in rows, with what can be done with it right away.</summary>
public class AwardFinalShowPanel : UILink
{
    const int PerRow = 5, RowsInSight = 2;

    /// <summary>So many hang in the middle. With more, the lower row would reach the button that leads on.</summary>
    const int MostInMiddle = PerRow + 3;

    const float AppearTime = .15f, CellScale = 1.5f;

    /// <summary>The best thing comes after a breath, and stays larger.</summary>
    const float Breath = .4f, BestScale = 1.25f, BestScaleInRows = 1.1f;

    /// <summary>A single row is larger.</summary>
    const float SingleScale = 1.15f, SingleDrop = 60, BesideButton = -110;

    /// <summary>
    /// If an award holds nothing but these, the store button stays hidden.
    /// </summary>
    static readonly ITEMTYPE[] _withoutPage =
        [ITEMTYPE.Money, ITEMTYPE.BattleStar, ITEMTYPE.Diamond, ITEMTYPE.PassportCoin, ITEMTYPE.GingerbreadMan];

    public string AudioName = "Sound/UI:rewardcell", BestAudioName = "Sound/UI:rewardbest";

    public Node imgBg, goRowItem, goEmptySpace, btnOk, btnUse, btnStore, btnCheckChest;
    public ScrollView svAwards;
    public RectNode Body;
    public Text btnUseTxt, txtTitle;
    public UIAwardItem goAwardItem;
    public UIChestOpenButton UIChestOpenButton;

    readonly List<Node> _rows = [];
    List<GoodsData> _datas = [];
    Action? _finished;
    GoodsData? _chest;
    float _listTop;

    public override void Initialize()
    {
        // Read once, before Hang moves the list, so that later shifts start from the same place.
        _listTop = svAwards.RectNode.AnchoredPosition.Y;
        goAwardItem.Node.SetActive(false);
        goRowItem.SetActive(false);
        HideAll();
    }

    public void OnClickOk() => End(UIPopupAward.ClickBtnType.Ok);

    public void InitUI(string? title, List<GoodsData>? datas, Action finishCallback, bool bShowFunc,
        UIPopupAward.BtnShowAuthority btnShowAuthority)
    {
        DoInitIfDont();
        Node.SetActive(true);
        (_datas, _finished) = (datas ?? [], finishCallback);
        // With nothing to show, the callback runs at once and no button is recorded.
        if (_datas.Count == 0)
        {
            finishCallback();
            return;
        }
        txtTitle.Content = string.IsNullOrEmpty(title) ? Localization.GetText("Award_Title", true) : title;
        // Without bShowFunc only the Ok flag is left, which hides the buttons for use, store and
        // chest.
        ShowButtons(bShowFunc ? btnShowAuthority : UIPopupAward.BtnShowAuthority.Ok);
        // An earlier layout would go on adding cells to the rows that the new one clears.
        StopAllRoutines();
        StartRoutine(LayOut());
    }

    public void HideAll() => imgBg.SetActive(false);

    void ShowButtons(UIPopupAward.BtnShowAuthority allowed)
    {
        var canUse = allowed.HasFlag(UIPopupAward.BtnShowAuthority.Use) && _datas is [var single]
            && BagDataMgr.Instance.NeedPopupwardsShow(single, debug: false);
        btnUse.SetActive(canUse);
        if (canUse)
            btnUseTxt.Content = BagDataMgr.Instance.GetPopupwardsBtnWords(_datas[0]);
        btnStore.SetActive(allowed.HasFlag(UIPopupAward.BtnShowAuthority.Store)
            && _datas.Exists(goods => !_withoutPage.Contains(goods.Type)));
        _chest = allowed.HasFlag(UIPopupAward.BtnShowAuthority.CheckChest) ? OnlyChest() : null;
        var isInChest = HallRandomBoxState.IsInstanceActive;
        // On the chest screen the button that opens the chest takes the place of the one that
        // leads there.
        btnCheckChest.SetActive(_chest != null && !isInChest);
        UIChestOpenButton.Node.SetActive(_chest != null && isInChest);
        UIChestOpenButton.SetData(_chest, () => End(UIPopupAward.ClickBtnType.Ok));
    }

    /// <summary>An award that begins with chests of a single kind can be looked into.</summary>
    GoodsData? OnlyChest()
    {
        // Only the beginning counts: two chests of one ID and then coins give that chest. Two
        // different chests, or coins in front, give null.
        var chests = _datas.TakeWhile(goods => goods.Type == ITEMTYPE.RandChest).ToList();
        return chests.DistinctBy(goods => goods.ID).Count() == 1 ? chests[0] : null;
    }

    IEnumerator LayOut()
    {
        imgBg.SetActive(true);
        // The cells hang in the rows and go with them.
        foreach (var row in _rows)
            row.DestroyNow();
        _rows.Clear();
        svAwards.Enabled = true;
        // Rounds up: 11 things need (11 + 4) / 5 = 3 rows.
        var rows = (_datas.Count + PerRow - 1) / PerRow;
        svAwards.Get<RectClip>()!.Enabled = rows > RowsInSight; // it would cut the lights behind the cells
        Hang(isSingle: rows == 1);
        var (best, bestCell) = (Best(), (Node?)null);
        for (var place = 0; place < _datas.Count; place++)
        {
            if (place % PerRow == 0)
                AddRow();
            var cell = goAwardItem.Node.Copy(_rows[^1]).Get<UIAwardItem>()!;
            cell.Node.SetActive(true);
            // The best thing keeps this size until the others are there, so its place shows as a
            // gap.
            cell.Node.LocalScale = Vector3.Zero;
            cell.InitUI(_datas[place], showGoodsName: false, null, bDefCB: true, showName: true, isShowExt: true, eTipsPos.Above,
                isShowEffect: false, CellScale);
            if (_datas[place] == best)
            {
                bestCell = cell.Node;
                // Skips the sound and the wait, which come after the loop for this one.
                continue;
            }
            AudioManager.PlayEffect(AudioName);
            Tween.Scale(cell.Node, 1, AppearTime);
            // Zero is the lower end, which keeps the newest row in sight.
            svAwards.NormalizedPosition = Vector2.Zero;
            yield return Wait.Seconds(AppearTime);
        }
        if (bestCell != null)
        {
            // Scrolls to the row of the best thing, where 1 is the top. With 12 things and the
            // best at index 7, 7 / 5 is row 1, and 1 - 1 / 2 = .5 is the middle of three rows.
            // Math.Max keeps a single row from dividing by zero.
            Tween.Scroll(svAwards, new Vector2(0, 1 - _datas.IndexOf(best!) / PerRow / Math.Max(1, rows - 1f)), Breath);
            yield return Wait.Seconds(Breath);
            AudioManager.PlayEffect(BestAudioName);
            Tween.Scale(bestCell, rows == 1 ? BestScale : BestScaleInRows, AppearTime).SetEase(Ease.OutBack);
        }
        if (rows > RowsInSight)
        {
            yield return Wait.Seconds(Breath);
            Tween.Scroll(svAwards, Vector2.UnitY, Breath); // the player reads from the top
        }
        // Up to two rows fit, so the player has nothing to scroll.
        svAwards.Enabled = rows > RowsInSight;
    }

    /// <summary>The rarest of several things, unless others are as rare.</summary>
    GoodsData? Best()
    {
        // LayOut starts only if there are things, so there is a highest quality.
        var rarest = _datas.Max(static goods => goods.Quality);
        // Qualities 3, 5, 4 give the 5; 3, 5, 5 give null, and so does a single thing. Then all
        // cells appear alike.
        return _datas.Count > 1 && _datas.Count(goods => goods.Quality == rarest) == 1
            ? _datas.Find(goods => goods.Quality == rarest) : null;
    }

    void Hang(bool isSingle)
    {
        goEmptySpace.SetActive(isSingle);
        // Nine things or more move the body aside; eight still hang in the middle.
        Body.AnchoredPosition = new Vector2(_datas.Count > MostInMiddle ? BesideButton : 0, 0);
        svAwards.RectNode.AnchoredPosition = new Vector2(0, isSingle ? _listTop - SingleDrop : _listTop);
        svAwards.Node.LocalScale = new Vector3(isSingle ? SingleScale : 1);
    }

    void AddRow()
    {
        var row = goRowItem.Copy(goRowItem.Parent);
        row.Name = $"Row{_rows.Count}";
        row.SetActive(true);
        _rows.Add(row);
        // The new row was added behind the empty space, which has to stay below the rows.
        goEmptySpace.SetLast();
    }

    /// <summary>The button is remembered last, because what follows may ask for it.</summary>
    void End(UIPopupAward.ClickBtnType button)
    {
        // Otherwise cells and sounds would go on after the player has left.
        StopAllRoutines();
        _finished?.Invoke();
        BagDataMgr.Instance.lastClickAwardBtn = button;
    }

    public void OnClickUse()
    {
        if (_datas is [var single])
            BagDataMgr.Instance.UsePopupwards(single);
        End(UIPopupAward.ClickBtnType.Use);
    }

    public void OnClickStore()
    {
        AwardStore.Open(_datas);
        End(UIPopupAward.ClickBtnType.Store);
    }

    public void OnClickCheckChest()
    {
        // ShowButtons has set _chest, and shows this button only if there is one.
        UIHallRandomBox.OpenUI(_chest);
        End(UIPopupAward.ClickBtnType.CheckChest);
    }
}
