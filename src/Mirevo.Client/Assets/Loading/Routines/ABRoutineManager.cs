using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>Runs the routines of loads.</summary>
public class ABRoutineManager : Singleton<ABRoutineManager>
{
    Node _routineRootObj = null!;

    public override void Initialize() => _routineRootObj = new Node("___ABRoutineRoot");

    public ABRoutineHandler StartHandler(IEnumerator routine, Action? stopCallback)
    {
        if (_routineRootObj == null)
            Initialize(); // the node was destroyed in the meantime
        var handler = ABTool.CreateSceneObject(_routineRootObj, "routine").Add<ABRoutineHandler>();
        handler.StartHandler(routine, stopCallback);
        return handler;
    }

    /// <returns>Can be awaited by another routine.</returns>
    public Routine? Start(IEnumerator routine) => StartHandler(routine, null).Routine;
}
