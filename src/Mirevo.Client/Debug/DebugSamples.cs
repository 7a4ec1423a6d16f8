using System.Numerics;

namespace Mirevo.Client.Debug;

sealed class DebugSamples : WindowSamples
{
    const string Templates = "UI/Templates/Debug/";

    public override Dictionary<string, Action> All => new()
    {
        ["TestDataView"] = () =>
        {
            BattleDebugPanel.CreateDebugPanel();
            DebugPanel.Instance!.Node.GetBelow<DragMovePos>()!.OnPointerClick(new PointerEvent());
        },
        [nameof(ResUpdateMonitorTest)] = ResUpdateMonitorTest.Open,
        [nameof(TestDebugPanel)] = () => Show(nameof(TestDebugPanel)),
        [nameof(RoleModelShowDebugPanel)] = () =>
        {
            MakeStage();
            Show(nameof(RoleModelShowDebugPanel));
        },
        [nameof(EffectScenePreview)] = () => Show(nameof(EffectScenePreview)),
        [nameof(BattleManager)] = () => MakeStage().Add<BattleManager>(),
        [nameof(UILuaModeTest)] = () => UILuaModeTest.OpenUI(Canvas()),
    };

    static void Show(string template) => ResourceManagerExt.LoadAndInstantiate(Templates + template);

    static Node MakeStage()
    {
        var stage = new Node("stage");
        new Node("sun", stage) { Angles = new Vector3(50, 30, 0) }.Add<Light>();
        var camera = new Node("camera", stage) { Tag = "MainCamera", LocalPosition = new Vector3(0, 11, -12), Angles = new Vector3(48, 0, 0) }.Add<Camera>();
        (camera.Clear, camera.Background) = (CameraClear.Color, new Color(.2f, .25f, .35f));
        return stage;
    }
}
