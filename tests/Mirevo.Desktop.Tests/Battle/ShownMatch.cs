using System.Numerics;
using Mirevo.BattleCore;
using Mirevo.Client.Battle;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>A match against computers with everything that one sees of it, as fast as the test wants.</summary>
sealed class ShownMatch : IDisposable
{
    readonly MatchTime time = new();
    readonly GameContent content = new();

    /// <param name="name">What one would show by hand.</param>
    public ShownMatch(string name)
    {
        Assert.True(MatchShow.Build(name));
        Until(() => BattleLogicHelper.Context is { swigCPtr: not 0, currentPhase: ERoundPhase.RP_BUILD_FORMATION });
    }

    /// <summary>Warnings and errors so far.</summary>
    public IReadOnlyList<string> Complaints => content.Complaints;

    public static ChessPlayerBridge Player => BattleLogicHelper.HostPlayer!;

    public static BattleChessPlayerPerformer Avatar => Player.battleAreaLogic.SelfChessPlayer!;

    public void Run(float seconds, int frameRate = 30)
    {
        for (var i = 0; i < seconds * frameRate - .5f; i++)
        {
            time.Advance(1.0 / frameRate);
            content.Game.Run(seconds: 1f / frameRate);
        }
    }

    /// <param name="place">On the board being watched.</param>
    public void Press(Vector3 place)
    {
        var pixel = BattleCamera.Instance.Cam.WorldToScreen(place);
        content.Touch(TouchPhase.Began, new Vector2(pixel.X, pixel.Y));
        content.Touch(TouchPhase.Ended, new Vector2(pixel.X, pixel.Y));
    }

    public void Press(Component control) => content.Click(control);

    /// <summary>Takes what stands at one place of the board being watched to another.</summary>
    /// <param name="held">Happens before it is let go.</param>
    public void Drag(Vector3 from, Vector3 to, Action held)
    {
        var camera = BattleCamera.Instance.Cam;
        content.Touch(TouchPhase.Began, camera.WorldToScreen(from).AsVector2());
        for (var step = 0; step < 2; step++)
            content.Touch(TouchPhase.Moved, camera.WorldToScreen(to).AsVector2() + new Vector2(step, 0));
        held();
        content.Touch(TouchPhase.Ended, camera.WorldToScreen(to).AsVector2());
    }

    public void Until(Func<bool> condition)
    {
        for (var waited = 0; !condition(); waited++)
        {
            Assert.True(waited < 120, "it has not happened within two minutes of the match");
            for (var frame = 0; frame < 30 && !condition(); frame++)
                Run(1 / 30f);
        }
    }

    public void Dispose()
    {
        BattleWorld.instance!.Dispose();
        Until(() => BattleWorld.instance == null);
        content.Dispose();
        time.Dispose();
    }
}
