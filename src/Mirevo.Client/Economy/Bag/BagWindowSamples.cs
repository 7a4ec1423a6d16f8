/*
 * Opens the windows around the bag with made-up goods, one action per sample. Most actions first
 * call Fill, which feeds a hand-made login reply to BagDataMgr, and then look up their goods there
 * by id; the others make goods with GoodsData.Create and need no bag. OpenChests does both for the
 * chest windows. A suffix on the window's name tells apart several samples of one window.
 */
namespace Mirevo.Client.Economy;

sealed class BagWindowSamples : WindowSamples
{
    /// <summary>
    /// Each read builds a new dictionary, and nothing opens until an action is called. Keys are set
    /// through the indexer, so a repeated key would silently replace the earlier sample.
    /// </summary>
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHallBag)] = () => { Fill(); UIHallBag.ShowUI(AttachTab.UIHallBagChessPlayer); },
        ["UIHallBag.Copies"] = () =>
        {
            Fill();
            UIHallBag.ShowUI(AttachTab.UIHallBagSell);
            // Works on the window's instance, so it has to follow ShowUI. The copies it picks come
            // from Fill, which gives more than one of some goods.
            UIHallBag.Instance.UIBagPicks.ChooseAll();
        },
        ["UIHallBag.Outfit"] = () => { Fill(); UIHallBag.ShowUI(AttachTab.UIHallBagChessPlayerDecorate); },
        ["UIHallBag.Clothes"] = () => { Fill(); UIHallBag.ShowUI(BagDataMgr.Instance.GetGoodsData(17001)); },
        ["UIHallBag.Ride"] = () => { Fill(); UIHallBag.ShowUI(BagDataMgr.Instance.GetGoodsData(17251)); },
        ["UIHallBag.Items"] = () => { Fill(); UIHallBag.ShowUI(BagDataMgr.Instance.GetGoodsData(3286)); },
        ["UIHallBag.Frame"] = () => { Fill(); UIHallBag.ShowUI(BagDataMgr.Instance.GetGoodsData(13005)); },
        ["UIHallBag.Emote"] = () => { Fill(); UIHallBag.ShowUI(BagDataMgr.Instance.GetGoodsData(14001)); },
        ["UIHallBag.Bubble"] = () => { Fill(); UIHallBag.ShowUI(BagDataMgr.Instance.GetGoodsData(16500)); },
        [nameof(UIModifyLook)] = () => { Fill(); UIModifyLook.OpenUI(); },
        ["UIModifyLook.Frame"] = () => { Fill(); UIModifyLook.OpenUI(BagDataMgr.Instance.GetGoodsData(13005)); },
        [nameof(UIHallInventory)] = () => { Fill(); UIHallInventory.ShowUI(null); },
        [nameof(UIHallAwardShow)] = () => { Fill(); UIHallAwardShow.ShowUI(BagDataMgr.Instance.GetGoodsData(10007)); },
        [nameof(UIRandomBoxInfo)] = () => UIRandomBoxInfo.OpenUI(GoodsData.Create(3287, 1), 12),
        [nameof(UIHallScenePreview)] = () => { Fill(); UIHallScenePreview.ShowUI(BagDataMgr.Instance.GetGoodsData(10519)); },
        [nameof(UIHallSeasonAwardShow)] = () => UIHallSeasonAwardShow.ShowUI(GoodsData.Create(10126, 1)),
        [nameof(UIHallRandomBox)] = () => { Fill(); UIHallRandomBox.ShowUI(BagDataMgr.Instance.GetGoodsData(3286)); },
        [nameof(UIPopupCommonOpenBox)] = () => OpenChests(3287, 10074, 1000),
        [nameof(UIPopupCommonOpenBox) + "-wood"] = () => OpenChests(3286, 13005),
        [nameof(UIPopupCommonOpenBox) + "-silver"] = () => OpenChests(3288, 12001),
        [nameof(UIPopupCommonOpenBox) + "-open"] = () =>
        {
            OpenChests(3287, 10074);
            // Goes through CallLater so that the window is shown before it moves on, with no click
            // needed.
            UIPopupCommonOpenBox.Instance.CallLater(UIPopupCommonOpenBox.Instance.ShowNext, 1);
        },
        [nameof(UIPopupUseExp)] = () =>
        {
            // Fill holds no 10038, only its card 10038003, so the avatar is added here; without it
            // the lookup below would find nothing. It expires 3 * 86400 = 259200 seconds, or three
            // days, after the server's present time.
            BagDataMgr.Instance.AddGoods(new CSDTItem { Id = 10038, Count = 1, SurviveTime = Util.GetSvrUtcTime() + 3 * 86400 });
            UIPopupUseExp.OpenUI(BagDataMgr.Instance.GetGoodsData(10038)!);
        },
        [nameof(UIPopupExperienceCardTips)] = () =>
        {
            var avatar = GoodsData.Create(10038, 1)!;
            // Gives the avatar a way to be had, through UIHallSeason, before the popup is filled.
            // The scene next to it gets none here, so the sample can show both cases.
            FunctionSkip.DicSkipData.ListOf(avatar.ID).Add(SkipAccessData.Creat(avatar, null, nameof(UIHallSeason), "", 0, ""));
            UIPopupExperienceCardTips.ShowPopup();
            UIPopupExperienceCardTips.Instance.InitUI([avatar, GoodsData.Create(10519, 1)!]);
        },
        [nameof(UIPopupBagUseBox)] =
            () => { Fill(); UIPopupBagUseBox.OpenUI(BagDataMgr.Instance.GetGoodsData(3286), Text("Common_Prompt"), null); },
        [nameof(UIPopupBagPropsSelect)] =
            () => { Fill(); UIPopupBagPropsSelect.Show(BagPropsData.CreatItem(BagDataMgr.Instance.GetGoodsData(3001)!, true, false,
                true)); },
        [nameof(UIPopupBagSellSelect)] = () => { Fill(); UIPopupBagSellSelect.Show(SellItemData.Copies); },
        [nameof(UIPopupSellConfrim)] =
            () => { Fill(); UIPopupSellConfrim.Show([SellItemData.CreatItem(BagDataMgr.Instance.GetGoodsData(10074)!),
                SellItemData.CreatItem(BagDataMgr.Instance.GetGoodsData(13005)!)], () => { }); },
        [nameof(UIBagItemQuality)] = () => UIBagItemQuality.OpenUI(ITEMQUALITY.Blue, _ => { }),
        [nameof(UIBagItemQualityAndType)] = () => UIBagItemQualityAndType.OpenUI(ITEMQUALITY.Blue, ITEMTYPE.Scene, (_, _) => { }),
    };

    /// <summary>
    /// Shows one chest entry for each id in contents, all with the same chest. Entries are numbered
    /// from 0 in the order given: 10074 and 1000 get the places 0 and 1.
    /// </summary>
    static void OpenChests(uint box, params uint[] contents)
    {
        Fill();
        var chest = GoodsData.Create(box, 1)!;
        UIPopupCommonOpenBox.ShowUI(contents.Select((id, place) => CommonOpenBoxViweData.Creat(place, chest, [GoodsData.Create(id, 1)!]))
            .ToList());
    }

    /// <summary>
    /// Stands in for a login. Every id that a sample looks up with GetGoodsData has to be listed
    /// here or be added by the sample itself, since the lookup gives null for what the player
    /// doesn't own.
    /// </summary>
    static void Fill()
    {
        // What is in use: each of these four ids is also among the items below, so the player owns
        // what the login says is worn.
        var login = new CSRspLogin { Base = new CSDTBase { ChessPlayer = 10001, Scene = 10500, HeadPic = 12001, ChatBubble = 16500 } };
        // Pairs of id and count. The counts above 1 matter to the samples about selling, such as
        // 10074 with 2 and 13005 with 4. The long ids are trial cards, built as ABHelper does it:
        // 10501003 is 10501 for 3 days.
        foreach (var (id, count) in new (uint, uint)[] { (1000, 4200), (3001, 3), (3051, 1), (3286, 8), (3287, 1), (3101, 1), (10038003, 2),
            (10501003, 1), (10001, 1), (10007, 1), (10057, 1), (10074, 2), (10092, 1), (10500, 1), (10519, 1), (11500, 1), (11750, 1),
            (13005, 4), (12001, 1), (14000, 1), (14001, 1), (15500, 1), (16500, 1), (17000, 1), (17001, 1), (17251, 1) })
            login.Items.Add(new CSDTItem { Id = id, Count = count });
        BagDataMgr.Instance.InitByLogin(login);
    }
}
