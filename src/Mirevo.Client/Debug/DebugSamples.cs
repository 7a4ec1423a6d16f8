/*
 * Offers the debug tools and test scenes as named samples. All maps each name to an action: most
 * load a template through Show, while others build their scene in code. Samples with figures call
 * MakeStage first, which gives them a light and a camera. ShowBullets and ShowProbes then add
 * heroes and set up the components to be tried.
 */
namespace Mirevo.Client.Debug;

sealed class DebugSamples : WindowSamples
{
    const string Templates = "UI/Templates/Debug/";

    /// <summary>
    /// Builds a new dictionary at each read; nothing runs until one of its actions is called.
    /// </summary>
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
        [nameof(FPSManager)] = () =>
        {
            // Has to come before Show, as FPSManager checks for debug mode when it wakes and hides
            // itself without it.
            Utility.SavePersistentText("mirevo_debugconfig.txt", "debug=true");
            DebugConfig.Reload();
            Show(nameof(FPSManager));
        },
        [nameof(TestEmit)] = ShowBullets,
        [nameof(MaterialTest)] = ShowProbes,
        [nameof(UILuaModeTest)] = () => UILuaModeTest.OpenUI(Canvas()),
    };

    /// <summary>
    /// Callers pass nameof of the component, so renaming such a class also changes the path that is
    /// loaded.
    /// </summary>
    static void Show(string template) => ResourceManagerExt.LoadAndInstantiate(Templates + template);

    static void ShowBullets()
    {
        MakeStage();
        var emitter = new Node("emitter");
        emitter.SetActive(false); // until it knows its bullets
        var bullet = RoleModelShowDebugPanel.CreatHero("h001")!;
        bullet.LocalScale = new Vector3(.4f);
        bullet.SetActive(false);
        bullet.Add<TestBullet>();
        var burst = emitter.Add<TestEmit>();
        (burst.Bullet, burst.EmitNum, burst.LaunchingAngleRange) = (bullet, 4, 180);
        // Three targets in a row, at x -4, 0 and 4.
        for (var i = -1; i <= 1; i++)
        {
            var target = RoleModelShowDebugPanel.CreatHero("h010")!;
            target.Position = new Vector3(4 * i, 0, 5);
            burst.Targets.Add(target);
        }
        // Only now are the bullet, the numbers and the targets all set, so TestEmit can start with
        // them.
        emitter.SetActive(true);
    }

    /// <summary>A hero in a red evening, then one and a tile in the light that figures have in windows.</summary>
    static void ShowProbes()
    {
        var (stage, light) = (MakeStage(), UIBattleHelper.UILightProbes!);
        (RenderSettings.AmbientSky, RenderSettings.AmbientGround) = (new Color(1, .1f, .05f), new Color(.6f, 0, 0));
        // This hero gets no probes and stands left of the others, to compare with the next one,
        // which is the same model with probes.
        AddHero(-3.2f);
        AddHero(0).Add<MaterialTest>().lightProbes = light;
        GameEditorHelp.CreatChessElement(stage, new Vector3(2.5f, 0, -1), isLight: true).Node.Add<ProbeTest>().lightProbes = light;

        static Node AddHero(float x)
        {
            var hero = RoleModelShowDebugPanel.CreatHero("h017")!;
            (hero.Position, hero.Angles, hero.LocalScale) = (new Vector3(x, 0, -2), new Vector3(0, 180, 0), new Vector3(3));
            return hero;
        }
    }

    static Node MakeStage()
    {
        var stage = new Node("stage");
        new Node("sun", stage) { Angles = new Vector3(50, 30, 0) }.Add<Light>();
        // From 11 up and 12 back, a view tilted down by 48 degrees meets the ground near z = -2
        // (11 / tan 48° is about 9.9), which is where ShowProbes puts its heroes.
        var camera = new Node("camera", stage) { Tag = "MainCamera", LocalPosition = new Vector3(0, 11, -12),
            Angles = new Vector3(48, 0, 0) }.Add<Camera>();
        (camera.Clear, camera.Background) = (CameraClear.Color, new Color(.2f, .25f, .35f));
        return stage;
    }
}
