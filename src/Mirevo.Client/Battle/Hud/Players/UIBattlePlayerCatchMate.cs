/*
 * Initialize chooses the solo or team images, and ResetLine then puts the line at its origin,
 * invisible. From there HookLateUpdate moves and fades it frame by frame until the alpha reaches
 * 1.
 */
namespace Mirevo.Client.Battle;

/// <summary>Joins those who fight each other in the list of players. Slides into its place and fades in.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIBattlePlayerCatchMate")]
public class UIBattlePlayerCatchMate : Component
{
    /// <summary>
    /// Pace is the share of the remaining way per second: a frame of 0.02 s covers a tenth. Closer
    /// than Still, the line jumps to its goal.
    /// </summary>
    const float Pace = 5, Still = .25f;

    public Node SoloObj, TeamObj;
    public Image SoloLine, SoloJian1, SoloJian2, TeamLine, TeamLine1, TeamLine2, TeamJian1, TeamJian2;

    Image[] _images = [];
    Node _line;
    Vector3 _linePoint, _soloPoint, _teamPoint;
    float _alpha;

    public bool IsTeam { get; private set; }

    /// <param name="value">Pairs of players fight each other.</param>
    public void Initialize(bool value)
    {
        IsTeam = value;
        SoloObj.SetActive(!value);
        TeamObj.SetActive(value);
        _images = value ? [TeamLine, TeamLine1, TeamLine2, TeamJian1, TeamJian2] : [SoloLine, SoloJian1, SoloJian2];
        _line = _images[0].Node;
        _linePoint = value ? _teamPoint : _soloPoint;
    }

    /// <summary>
    /// Needs Initialize first, which sets _line.
    /// </summary>
    public void ResetLine()
    {
        _line.LocalPosition = Vector3.Zero;
        SetAlpha(0);
    }

    /// <summary>
    /// Remembers the authored places before ResetLine moves a line away.
    /// </summary>
    protected override void HookWake() => (_soloPoint, _teamPoint) = (SoloLine.Node.LocalPosition, TeamLine.Node.LocalPosition);

    protected override void HookLateUpdate()
    {
        if (_alpha >= 1)
            return;
        SetAlpha(Math.Min(1, _alpha + Time.Delta));
        var way = _linePoint - _line.LocalPosition;
        // At full alpha the line must land exactly, as later frames return early. The limit of 1
        // prevents overshooting in long frames.
        _line.LocalPosition = _alpha >= 1 || way.Length() < Still ? _linePoint : _line.LocalPosition + way * Math.Min(1, Time.Delta * Pace);
    }

    void SetAlpha(float alpha)
    {
        _alpha = alpha;
        foreach (var image in _images)
            image.Color = image.Color.WithAlpha(alpha);
    }
}
