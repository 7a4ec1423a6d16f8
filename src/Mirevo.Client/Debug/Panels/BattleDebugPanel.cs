/*
 * Fills a DebugPanel with rows that start offline matches, send cheats to the running one and
 * switch client settings. Init runs once from HookStart and adds the rows in three groups. A press
 * hands the row's text to its action; most actions go through DebugMatch, which raises a
 * DebugFault when there is no suitable match, and the row shows that message. Cheats need the
 * server inside the process, while surrendering, for example, needs only a watched player.
 */
namespace Mirevo.Client.Debug;

/// <summary>Begins matches of any kind inside the process, and brings the running one to the moment that one wants to see.</summary>
public class BattleDebugPanel : DebugPanel
{
    const string Template = "UI/Templates/Debug/TestDataView";
    const int Seats = 8, GoldLimit = 9999;

    const string AnyHero = "110032", AnyItem = "6001", AnySkin = "100210002";

    /// <summary>A race of which one likes to have several.</summary>
    const int Spirits = 341003;

    /// <summary>What one of <see cref="UIPopupPicSelection"/> was last asked for.</summary>
    uint _quality, _race, _class;

    /// <summary>Opens the folded list.</summary>
    public DragMovePos Knob;

    /// <summary>The list.</summary>
    public Node Plate;

    /// <summary>
    /// The panel isn't returned: it enters itself in the DebugPanel list when it wakes, and
    /// DebugPanel.Instance finds it there.
    /// </summary>
    public static void CreateDebugPanel() => ResourceManagerExt.LoadAndInstantiate(Template);

    public void Fold()
    {
        Plate.SetActive(false);
        Knob.Node.SetActive(true);
    }

    /// <summary>Puts all heroes of a kind on the bench.</summary>
    public void OpenPopupPickSelectionView()
    {
        if (BattleLogicHelper.LockPlayer is null)
        {
            UIPopupTips.ShowLocalized("Debug_NoMatch");
            return;
        }
        ConfigManagerProcessor.LoadAllConfig();
        // The last choice is passed in and stored again on confirmation, so the selection reopens
        // as it was left.
        UIPopupPicSelection.OpenUI(_quality, _race, _class, hallState: true, (quality, race, profession) =>
        {
            (_quality, _race, _class) = (quality, race, profession);
            ChessCardResManager.Instance.GetDatatsByQulityByRaceByProfessions(quality, race, profession, out var heroes, lv: 1);
            DebugMatch.GiveHeroes(heroes.Select(static hero => hero.SheetData.id));
        });
    }

    protected override void Init()
    {
        AddMatches();
        AddChanges();
        AddOthers();
    }

    void AddMatches()
    {
        AddButton("Debug_Players", $"{BattleCreateInfo.OfflinePlayerCnt}",
            text => BattleCreateInfo.OfflinePlayerCnt = DebugValues.Number(text, 1, Seats));
        AddButton("Debug_Surrender", "", _ => Controller().req_Surrender(true));
        // The match is passed as a function because Begin has to refuse a second match and load
        // the tables before it is created.
        AddButton("Debug_Match", "",
            text => DebugMatch.Begin(() => BattleCreateInfo.CreateOffline(text, false, false, fobblesMode: false)));
        AddButton("Debug_MatchForBeans", "",
            text => DebugMatch.Begin(() => BattleCreateInfo.CreateOffline(text, false, false, fobblesMode: true)));
        AddButton("Debug_Tutorial", "", _ => DebugMatch.Begin(BattleCreateInfo.CreateGuideBattle));
        AddButton("Debug_MatchInPairs", "9", text =>
        {
            var mode = DebugValues.Number(text);
            DebugMatch.Begin(() => BattleCreateInfo.CreateTeamBattle(mode, false, false));
        });
    }

    void AddChanges()
    {
        AddButton("Debug_End", "", _ => DebugMatch.Cheat(CheatCode.EndBattle));
        AddButton("Debug_Gold", "100", text => DebugMatch.Cheat(CheatCode.AddMoney, DebugValues.Number(text, -GoldLimit, GoldLimit)));
        AddButton("Debug_Phase", "", _ => DebugMatch.Cheat(CheatCode.NextState));
        AddButton("Debug_Level", "10", text => DebugMatch.Cheat(CheatCode.SetLevel, DebugValues.Number(text, 1, 10)));
        // Sent through the host's controller, though it is aimed at the watched player; the
        // shorter Cheat overload would use the watched player's controller.
        AddButton("Debug_Life", "100", text =>
            DebugMatch.Cheat(BattleLogicHelper.HostController, (int)DebugMatch.Player.ID, CheatCode.SetHP, DebugValues.Number(text, 1)));
        AddButton("Debug_Shop", AnyHero, static text =>
        {
            // The position in the list is the shop slot, counted from 0: a single id changes only
            // the first slot.
            foreach (var (slot, hero) in DebugValues.Heroes(text).Index())
                DebugMatch.Cheat(CheatCode.ChangeShopChess, hero, slot);
        });
        AddButton("Debug_Bench", AnyHero, static text => DebugMatch.GiveHeroes(DebugValues.Heroes(text)));
        // Takes the first heroes that HeroesOf finds, so asking for more than there are gives just
        // those.
        AddButton("Debug_Spirits", "4", static text => DebugMatch.GiveHeroes(DebugMatch.HeroesOf(Spirits).Take(DebugValues.Number(text))));
        AddButton("Debug_Items", AnyItem, static text =>
        {
            foreach (var item in DebugValues.Items(text))
                DebugMatch.Cheat(CheatCode.AddEquipToBag, item);
        });
        // The command counts rounds from 0 and the field from 1: 1 sends 0, and 5 sends 4.
        AddButton("Debug_Round", "1", text => DebugMatch.Cheat(CheatCode.SetRound, DebugValues.Number(text, 1) - 1));
    }

    void AddOthers()
    {
        AddButton("Debug_Language", "0", text =>
            Speak(Localization.GetSupportLanguages()[DebugValues.Number(text, 0, Localization.GetSupportLanguages().Count - 1)].Type));
        AddButton("Debug_NextLanguage", "", _ =>
        {
            var languages = Localization.GetSupportLanguages();
            // With three languages, index 2 wraps to 0. A current language missing from the list
            // gives -1 and so also leads to the first.
            Speak(languages[(languages.FindIndex(static language => language.Type == Localization.CurrentLanguageType)
                + 1) % languages.Count].Type);
        });
        AddButton("Debug_Pause", "", _ => DebugMatch.Server.pauseTimmer());
        AddButton("Debug_GoOn", "", _ => DebugMatch.Server.resumeTimmer());
        AddButton("Debug_TipsClosed", "", text => Tips().ContinuousCloseTipsCount = DebugValues.Number(text));
        AddButton("Debug_TipsOnly", "", text => TipsManager.Debug_OnlyCheckTips(DebugValues.Number(text, -1)));
        AddButton("Debug_TipsShow", "", text =>
        {
            // Called only for its check: without a TipsManager it throws, and the static call
            // below isn't reached.
            Tips();
            TipsManager.Debug_ShowTips(DebugValues.Number(text));
        });
        AddButton("Debug_Skins", AnySkin, text =>
        {
            // The text is parsed and the player fetched before the list is cleared, so a fault in
            // either leaves the old skins in place. The new ids replace the list rather than
            // extend it.
            var skins = Array.ConvertAll(DebugValues.Numbers(text), static skin => (uint)skin);
            var wanted = DebugMatch.Player.Data.Skins.ChessSkinIds;
            wanted.Clear();
            wanted.AddRange(skins);
        });
        AddButton("Debug_Victory", "", _ => Finish(1));
        AddButton("Debug_Defeat", "", _ => Finish(2));
        AddButton("Debug_NoFinish", "", _ =>
        {
            UIBattleMirevoMode.Instance?.BattleUIPoint.SetActive(true);
            UIBattlePlayerFinish.DestroyInstance();
        });
        // Ends the match in the name of the client's own player, while Debug_End names the watched
        // one. The 0 is never sent without a match, because Cheat throws first.
        AddButton("Debug_Leave", "", _ =>
            DebugMatch.Cheat(BattleLogicHelper.LockController,
                BattleWorld.instance?.battleClientData.selfPlayer ?? 0, CheatCode.EndBattle));
        AddButton("Debug_Reconnect", "", _ => BattleConnector.Instance.Disconnect());
    }

    static IClientCallbackPlayerController Controller()
    {
        // Read only for its exception, so that a missing match becomes a message in the panel
        // before the controller is used.
        _ = DebugMatch.Player;
        return BattleLogicHelper.LockController;
    }

    static TipsManager Tips() =>
        TipsManager.HasInstance ? TipsManager.Instance : throw new DebugFault(Localization.GetText("Debug_NoMatch"));

    static void Speak(LanguageType language)
    {
        Localization.SetLanguage(language);
        SelfPlayerInfo.UpdateAIhelpInfo("", ""); // customer service answers in it
    }

    /// <summary>
    /// Needs a watched player. A finish window that is still open is destroyed first, so that the
    /// new rank gets a fresh one.
    /// </summary>
    static void Finish(uint rank)
    {
        _ = DebugMatch.Player;
        UIBattlePlayerFinish.DestroyInstance();
        UIBattlePlayerFinish.ShowAllFinish(rank);
    }
}
