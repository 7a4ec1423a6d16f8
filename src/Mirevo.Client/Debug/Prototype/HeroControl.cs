/*
 * Runs one hero: during a fight each update makes sure of a living target, then hops towards it or
 * strikes it. Cell and the cell's Chessman refer to each other and are changed together by Occupy
 * and Leave, and the way search reads Chessman to see what is taken. Install has to come first,
 * since it supplies the table, the home and the pause between strikes. Home is untouched by
 * fights, so Revive can bring the hero back.
 */
using System.Collections;

namespace Mirevo.Client.Debug;

/// <summary>A hero of the trial battle. In fights it goes for the first opponent who still stands.</summary>
public class HeroControl : Component
{
    const int FullHealth = 100, Damage = 10;
    const float Reach = 1.5f, ArcMiddle = .8f, ShortestPause = 1.4f, LongestPause = 4;

    static readonly NameHash _attack = "attack01";

    Routine? _hop;
    HeroControl? _target;
    int _health = FullHealth;
    float _pause, _cooling;

    public string Id { get; private set; } = "";

    public ChessTableControl Table { get; private set; }

    /// <summary>Where it stands, or is hopping to. Null for the fallen.</summary>
    public ChessElement? Cell { get; private set; }

    /// <summary>Where it returns after each fight.</summary>
    public ChessElement? Home { get; set; }

    public bool IsDie => _health <= 0;

    /// <summary>
    /// A copy fights the army and the army fights the copies. A hero on the bench is in neither
    /// list, so it finds no opponents and stays idle.
    /// </summary>
    IReadOnlyList<HeroControl> Opponents => Table.Enemies.Contains(this) ? Table.Army : Table.Army.Contains(this) ? Table.Enemies : [];

    public void Install(string id, ChessTableControl table, ChessElement cell)
    {
        (Id, Table, Home) = (id, table, cell);
        _pause = Rand.Shared.Range(ShortestPause, LongestPause);
        SetPositon(cell);
    }

    public void SetPositon(ChessElement cell)
    {
        Occupy(cell);
        Node.Position = cell.Node.Position;
        // Rows 0 to 3 look ahead and rows 4 to 7 look back, so an army and its mirrored opponents
        // face each other.
        Node.Angles = new Vector3(0, cell.Y < BattleParameter.ChessDissDivisionLimit ? 0 : 180, 0);
    }

    /// <summary>Hops to a cell.</summary>
    public void Move(ChessElement target)
    {
        if (target == Cell)
            return;
        // The goal is taken before the hop begins, so others already plan around it while the
        // figure is in the air.
        Occupy(target);
        StopRoutine(_hop);
        _hop = StartRoutine(Hop(Node.Position, target.Node.Position));
    }

    /// <summary>Makes room for others.</summary>
    public void Leave()
    {
        // Clears the cell only while it still names this hero, so a later occupant is not wiped
        // out.
        if (Cell?.Chessman == this)
            Cell.Chessman = null;
        Cell = null;
    }

    public void Revive()
    {
        // A hop still running would go on overwriting the position set below.
        StopRoutine(_hop);
        (_health, _target, _cooling) = (FullHealth, null, 0);
        Node.SetActive(true);
        SetPositon(Home!);
    }

    protected override void HookUpdate()
    {
        if (BattleManager.Instance is not { State: BattleRoundState.Fight })
            return;
        if (_target is null or { IsDie: true })
            _target = Opponents.FirstOrDefault(static hero => !hero.IsDie);
        if (_target == null)
            return;
        // With cells 1 apart, a diagonal neighbour at about 1.41 is within reach, a cell two steps
        // away is not. The pause between strikes runs down only within reach.
        if (Vector3.Distance(Node.Position, _target.Node.Position) > Reach)
            Approach(_target);
        else if ((_cooling -= Time.Delta) <= 0)
            Strike(_target);
    }

    /// <summary>Straight to the free cell beside the target; the way there only decides which one.</summary>
    void Approach(HeroControl target)
    {
        if (_hop is { IsOver: false } || Cell == null || target.Cell == null)
            return;
        var way = Table.Ways.FindWay((Cell.X, Cell.Y), (target.Cell.X, target.Cell.Y));
        // The way ends on the target's own cell, so the last but one is the cell to hop to. A way
        // of a single cell means the hero is already beside the target and just turns.
        if (way == null)
            _target = null;
        else if (way is [.., var beside, _])
            Move(Table[beside.X, beside.Y]);
        Face(target);
    }

    void Strike(HeroControl target)
    {
        _cooling = _pause;
        Face(target);
        Get<Animator>()?.Play(_attack);
        // Ten strikes bring down a hero in full health.
        target._health -= Damage;
        if (!target.IsDie)
            return;
        // The cell is freed and the figure hidden, but not destroyed, because Revive needs it
        // again. The health must have dropped before the report, as the table's IsOver reads it.
        target.Leave();
        target.Node.SetActive(false);
        BattleManager.Instance!.OnBattleCharaDeath(Table);
    }

    void Face(HeroControl target) => Node.LookAt(target.Node.Position with { Y = Node.Position.Y });

    void Occupy(ChessElement cell)
    {
        Leave();
        (Cell, cell.Chessman) = (cell, this);
    }

    IEnumerator Hop(Vector3 from, Vector3 to)
    {
        // The raised point only bends the curve: between cells of equal height the hop peaks at
        // half of it, 1.75.
        var top = Vector3.Lerp(from, to, ArcMiddle) + new Vector3(0, BattleParameter.HeroJumpHeight, 0);
        for (var t = 0f; t < 1;)
        {
            yield return null;
            // The cap at 1 makes the last step end exactly on the goal, after about two thirds of
            // a second.
            t = Math.Min(1, t + Time.Delta * BattleParameter.HeroMoveSpeed);
            Node.Position = Vector3.Lerp(Vector3.Lerp(from, top, t), Vector3.Lerp(top, to, t), t);
        }
    }
}
