/*
 * Decides where each row of the list stands and moves it there. Outside fights FreshPlayerRank
 * binds the rows by rank; when a fight begins, StartFreshCatchList binds them so that opponents
 * are neighbours, fills in copies and draws the lines. Both only set BindPoint, and
 * FreshUIElementPos then lets the nodes glide there frame by frame. FindPlaces has to run before
 * anything is bound, since PlaceOf needs at least one entry in PointContent.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattlePlayerPanel
{
    /// <summary>
    /// Names by which FindPlaces tells the children of SimpleBindContent apart.
    /// </summary>
    const string Place = "bindpoint", Gap = "empty";
    /// <summary>
    /// Either way the lines cover eight places: four lines of two players, or two lines of four.
    /// </summary>
    const int SoloLines = 4, TeamLines = 2;
    /// <summary>
    /// Pace is the share of the remaining way covered per second, and Still the distance below
    /// which a node jumps to its place.
    /// </summary>
    const float Pace = 5, Still = .0005f, TeamGap = 30;

    /// <summary>How far a line begins below the middle of the upper row, and how much shorter it is in all.</summary>
    const float SoloInset = 20, TeamInset = 50, TeamShorter = 60;

    /// <summary>Has the places of the rows, and gaps between those who fight.</summary>
    public RectNode SimpleBindContent;

    /// <summary>Parent of the lines between opponents.</summary>
    public RectNode CatchMate;

    /// <summary>The gap in the middle.</summary>
    public Node MiddleEmpty;

    /// <summary>From the top.</summary>
    public readonly List<Node> PointContent = [];
    public readonly List<Node> EmptyContent = [];

    readonly List<FightOrder.Fighter> _fighters = [];
    /// <summary>
    /// The index here is also the index of the place in PointContent.
    /// </summary>
    readonly List<FightOrder.Place> _places = [];

    /// <summary>Players who fight on one board.</summary>
    static int FightSize => IsTeam ? 4 : 2;

    /// <summary>All players in the order of their places.</summary>
    public virtual void FreshPlayerRank()
    {
        SetGaps(false);
        foreach (var line in BattlePlayerCatchList)
        {
            line.ResetLine();
            line.Node.SetActive(false);
        }
        foreach (var copy in BattlePlayerMirroryList)
            copy.Node.SetActive(false);
        for (var i = 0; i < BattlePlayerSimpleList.Count; i++)
        {
            var row = BattlePlayerSimpleList[i];
            // Used directly as an index, so rank 0 is the top place.
            var rank = row.Player!.playerCPPCore.rank;
            row.Node.SetActive(true);
            Bind(row, rank);
            // Rows and bars are both added in the order of the player list, so the row's index
            // also finds the bar.
            BindBar(i, rank);
        }
    }

    /// <summary>Rows go to their places.</summary>
    public virtual void FreshUIElementPos()
    {
        foreach (var row in BattlePlayerSimpleList)
            Follow(row.Node, row.BindPoint);
        foreach (var copy in BattlePlayerMirroryList)
            Follow(copy.Node, copy.BindPoint);
        if (IsShowDesWindow)
            foreach (var bar in BattlePlayerDetailedList)
                Follow(bar.Node, bar.BindPoint);
    }

    static void Follow(Node node, Node? place)
    {
        // A hidden node stays where it was and glides on from there once it is shown.
        if (!node.ActiveSelf || place is null)
            return;
        var (from, to) = (node.Position, place.Position);
        if (from == to)
            return;
        var way = to - from;
        // Each step covers only a part of the rest, so the node would hardly ever arrive without
        // the jump at the end. At a delta of .02 it moves a tenth of the way; the Min keeps a long
        // frame, say .3 with a factor of 1.5, from overshooting.
        node.Position = way.LengthSquared() < Still * Still ? to : from + way * Math.Min(1, Time.Delta * Pace);
    }

    void FindPlaces()
    {
        foreach (var child in SimpleBindContent.Children)
        {
            if (child.Name == Place)
                PointContent.Add(child);
            else if (child.Name == Gap)
                EmptyContent.Add(child);
        }
        var players = BattleLogicHelper.PlayerList.Count;
        // Leaves room for copies: 7 single players give 7 + 1 = 8 places, and 6 players in teams
        // give 6 + 2 = 8.
        var shown = players + players % FightSize;
        for (var i = 0; i < PointContent.Count; i++)
            PointContent[i].SetActive(i < shown);
        if (IsTeam)
            MiddleEmpty.GetOrAdd<LayoutElement>().MinHeight = TeamGap;
        SetGaps(false);
        Layout.Now(SimpleBindContent);
    }

    void SetGaps(bool isShown)
    {
        foreach (var gap in EmptyContent)
            gap.SetActive(isShown);
    }

    void FreshLayouts()
    {
        Layout.Now(SimpleBindContent);
        Layout.Now(CatchMate);
        Layout.Now(DetailedBindContent);
    }

    void MakeLines()
    {
        for (var i = GuideManager.IsGuide ? 0 : IsTeam ? TeamLines : SoloLines; i > 0; i--)
        {
            if (SceneObjectPoolMgr.Alloc<UIBattlePlayerCatchMate>(CatchMate) is not { } line)
                continue;
            line.Initialize(IsTeam);
            line.Node.SetActive(false);
            BattlePlayerCatchList.Add(line);
        }
    }

    /// <summary>Opponents stand together as long as they fight.</summary>
    void StartFreshCatchList()
    {
        // No opponents are paired here, so the rows keep the places they have.
        if (GuideManager.IsGuide || BattleLogicHelper.Context.is_creep_round)
            return;
        SetGaps(true);
        // The gaps shift the places, and Join reads their positions further down, so the layout
        // can't wait.
        Layout.Now(SimpleBindContent);
        _fighters.Clear();
        foreach (var row in BattlePlayerSimpleList)
        {
            var (player, state) = (row.Player!, row.Player!.playerCPPCore);
            // A dead player's row stays visible while somebody alive still fights against that
            // player, and is hidden otherwise.
            row.Node.SetActive(!state.is_dead || HasOpponent(player.ID));
            if (!state.is_dead)
                _fighters.Add(new(player.ID, (uint)state.current_enemy, player.Teammate?.ID ?? player.ID,
                    state.isMirrorEnemy, state.isCurrentHome));
        }
        FightOrder.Fill(_places, _fighters, IsTeam);
        // Stand takes a hidden copy as a free one, so they must all be hidden before places are
        // given out.
        foreach (var copy in BattlePlayerMirroryList)
            copy.Node.SetActive(false);
        for (var i = 0; i < _places.Count; i++)
            Stand(_places[i], i);
        for (var i = 0; i < BattlePlayerCatchList.Count; i++)
            Join(BattlePlayerCatchList[i], i * FightSize, (i + 1) * FightSize - 1);
    }

    /// <summary>Also of somebody who has given up during the fight.</summary>
    bool HasOpponent(uint player) => BattlePlayerSimpleList.Exists(row =>
        row.Player!.playerCPPCore is { is_dead: false, isMirrorEnemy: false } state && state.current_enemy == player);

    /// <summary>Two players can meet a copy of the same third one.</summary>
    void Stand(FightOrder.Place place, int index)
    {
        if (!place.IsCopy)
        {
            if (BattlePlayerSimpleList.Find(row => row.Player!.ID == place.Player) is { } own)
                Bind(own, index);
        }
        else if (BattlePlayerMirroryList.Find(static copy => !copy.Node.ActiveSelf) is { } copy)
        {
            // A free copy may still stand for somebody else, so it is given its player anew.
            copy.Show(BattleLogicHelper.GetPlayer(place.Player)!);
            Bind(copy, index);
            copy.Node.SetActive(true);
        }
    }

    void Join(UIBattlePlayerCatchMate line, int from, int to)
    {
        // A line is shown only if its last place is filled: with six places for single players,
        // the line from 6 to 7 stays hidden.
        var isUsed = to < Math.Min(_places.Count, PointContent.Count);
        line.Node.SetActive(isUsed);
        if (!isUsed)
            return;
        var (upper, lower) = (PointContent[from], PointContent[to]);
        line.ResetLine();
        line.Node.Position = upper.PointToWorld(new Vector3(0, IsTeam ? -TeamInset : -SoloInset, 0));
        // For teams, places 300 apart give a line of 240 that begins 50 below the upper one.
        line.RectNode.SetSize(Axis.Vertical, upper.LocalPosition.Y - lower.LocalPosition.Y - (IsTeam ? TeamShorter : 0));
    }

    void Bind(UIBattlePlayerElement row, int place) => row.BindPoint = PlaceOf(row, place);

    void Bind(UIBattlePlayerMirrory copy, int place) => copy.BindPoint = PlaceOf(copy, place);

    Node PlaceOf(Component row, int place)
    {
        // The name keeps the place as asked for, even where the index below is clamped.
        row.Node.Name = $"{row.GetType().Name}_{place}";
        return PointContent[Math.Clamp(place, 0, PointContent.Count - 1)];
    }
}
