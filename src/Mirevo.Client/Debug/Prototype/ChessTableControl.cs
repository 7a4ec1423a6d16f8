namespace Mirevo.Client.Debug;

/// <summary>A player's board and bench, and in fights the copies of another player's army.</summary>
public class ChessTableControl : Component
{
    const float BenchDistance = 6;

    /// <summary>Where scenery stands behind the board.</summary>
    static readonly Vector3 _left = new(-3.2f, 0, 5), _right = new(2.4f, 0, 5);

    readonly ChessElement[,] _board = new ChessElement[BattleParameter.ChessDissLenth, BattleParameter.ChessDissLenth];
    readonly ChessElement[] _bench = new ChessElement[BattleParameter.ChessDissLenth];
    readonly List<HeroControl> _army = [], _enemies = [];

    ChessElement? _selected;

    public int ControlId { get; private set; }

    /// <summary>The player's heroes on the board.</summary>
    public IReadOnlyList<HeroControl> Army => _army;

    public IReadOnlyList<HeroControl> Enemies => _enemies;

    public FindWayGrid Ways { get; private set; }

    public ChessElement this[int x, int y] => _board[x, y];

    public void Install(int id)
    {
        const int Length = BattleParameter.ChessDissLenth;
        ControlId = id;
        Ways = new FindWayGrid(Length, Length, (x, y) => _board[x, y].Chessman != null);
        for (var x = 0; x < Length; x++)
        {
            _bench[x] = GameEditorHelp.CreatChessElement(Node, new Vector3(x - Length / 2, 0, -BenchDistance), isLight: true);
            _bench[x].Install(this, isBench: true, x, 0);
            for (var y = 0; y < Length; y++)
            {
                _board[x, y] =
                    GameEditorHelp.CreatChessElement(Node, new Vector3(x - Length / 2, 0, y - Length / 2), isLight: (x + y) % 2 == 1);
                _board[x, y].Install(this, isBench: false, x, y);
            }
        }
        GameEditorHelp.CreatSceneSkin("TrialSceneSkin_01", Node, _left);
        GameEditorHelp.CreatSceneSkin("TrialSceneSkin_02", Node, _right);
    }

    /// <summary>Puts a new hero on the first free place of the bench, if there is one.</summary>
    public void CreatNewChessman(string id)
    {
        if (Array.Find(_bench, static place => place.Chessman == null) is { } place)
            Place(GameEditorHelp.CreatHero(id), id, place);
    }

    /// <summary>Puts a new hero on the board.</summary>
    public void FakeCreatBattleChessman(string id, int x, int y)
    {
        if (_board[x, y].Chessman == null && Place(GameEditorHelp.CreatHero(id), id, _board[x, y]) is { } hero)
            _army.Add(hero);
    }

    /// <summary>A hero is chosen by the first press, and goes to where the second one leads.</summary>
    public void OnSelectChessElement(ChessElement pressed)
    {
        if (pressed.Y >= BattleParameter.ChessDissDivisionLimit)
            return;
        if (pressed.Chessman != null)
        {
            _selected = pressed == _selected ? null : pressed;
            return;
        }
        if (_selected?.Chessman is { } hero)
            Move(hero, pressed);
        _selected = null;
    }

    /// <summary>The other army comes as its mirror image.</summary>
    public void CreatEnemyBattleArry(IEnumerable<HeroControl> others)
    {
        const int Last = BattleParameter.ChessDissLenth - 1;
        _selected = null;
        ClearEnemeyArray();
        foreach (var other in others)
            if (Place(GameEditorHelp.CreatHero(other.Id), other.Id, _board[Last - other.Home!.X, Last - other.Home.Y]) is { } copy)
                _enemies.Add(copy);
    }

    /// <summary>Nobody is left on one of the sides.</summary>
    public bool IsOver => !_army.Exists(static hero => !hero.IsDie) || !_enemies.Exists(static hero => !hero.IsDie);

    /// <summary>All return to their cells, in full health.</summary>
    public void BattleRoundOver()
    {
        ClearEnemeyArray();
        foreach (var hero in _army)
            hero.Leave();
        foreach (var hero in _army)
            hero.Revive();
    }

    HeroControl? Place(HeroControl? hero, string id, ChessElement cell)
    {
        hero?.Install(id, this, cell);
        return hero;
    }

    void Move(HeroControl hero, ChessElement target)
    {
        _army.Remove(hero);
        if (!target.IsBench)
            _army.Add(hero);
        hero.Home = target;
        hero.Move(target);
    }

    void ClearEnemeyArray()
    {
        foreach (var enemy in _enemies)
        {
            enemy.Leave();
            enemy.Node.Destroy();
        }
        _enemies.Clear();
    }
}
