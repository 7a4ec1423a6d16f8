using Mirevo.Client.Battle;
using Mirevo.Client.Economy;
using Mirevo.Client.Render;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>Figures with all their star levels, boards and backdrops.</summary>
sealed class ModelStep : IContentStep
{
    const string Art = "art/", Scenes = Art + "scenes", Plates = Art + "plates", Chests = Art + "chests", Dress = Art + "dress";
    const string Shared = "Role/Shared", SharedMaterial = "figure";

    /// <summary>Skins and companions lie in the bundle of their hero: "h056s1" in "h056".</summary>
    const int BundleNameLength = 4;

    /// <summary>How far the second board of a pair lies beside the first.</summary>
    const float TeammateBoard = 11;

    /// <summary>Figures and boards name the client's classes that they carry, so these count as sources.</summary>
    static readonly string _form = string.Join(' ', new[]
    {
        typeof(ActorModelBinder), typeof(RoleEntityPerformer), typeof(ActorConfigData), typeof(RoleAnimFrameListener),
        typeof(BattleScenePerformer), typeof(SceneSettingRecorder), typeof(OpenBoxAnimationEvent), typeof(OpenFYBoxAnimationEvent),
        typeof(OpenZTBoxAnimationEvent), typeof(JingJiConfig), typeof(Meadow),
    }.Select(type => type.FullName).Prepend(Key.EngineForm));

    /// <summary>Seconds after which a greeting is answered.</summary>
    const float AnswerDelay = .6f;

    /// <summary>On a card of the shop a figure looks at the player, a little from the side and from above.</summary>
    static readonly Vector3 _towardsShopper = new(-10, 168, 0);

    /// <summary>The game asks for several qualities of a figure; one form with three details serves them all.</summary>
    static readonly string[] _qualities = ["_q0", "_q1", "_q2"];

    /// <summary>Where thorns grow out of a hero: around the body, and one on the head.</summary>
    static readonly JingjiInfo[] _thorns =
    [
        .. new Vector3[] { new(.2f, .16f, .08f), new(-.2f, .16f, .08f), new(.16f, .22f, -.14f), new(-.16f, .22f, -.14f) }
            .Select(place => new JingjiInfo { boneName = "spine", localPosition = place, forward = place with { Y = .1f } }),
        new() { boneName = "head", localPosition = new(0, .3f, 0), forward = Vector3.UnitY },
    ];

    /// <summary>By the word after "opens"; others shake and burst like plain ones.</summary>
    static readonly Dictionary<string, Type> _chestKinds =
        new() { ["sealed"] = typeof(OpenFYBoxAnimationEvent), ["glowing"] = typeof(OpenZTBoxAnimationEvent) };

    public void Plan(Build build)
    {
        var files = new SourceFolder(build.Sources, Art);
        var kits = build.Sources.Under(Art + "kit").ToArray();
        var models = build.Sources.Under(Art + "models", ".model").ToArray();

        build.Package.Add(new BundlePlan(BundlePlan.NameOf(Shared), Key.Of("figure material " + Key.EngineForm, ""), [SharedMaterial], [],
            writer => writer.Add(SharedMaterial, "material", MaterialFile.Write(FigureTemplate.Material))));
        foreach (var group in models.GroupBy(file => file.Name[..BundleNameLength]))
        {
            var forms = group.SelectMany(file => StarsOf(file).Select(star => (File: file, Star: star))).ToArray();
            string[] names = [.. forms.SelectMany(form => AllNames(NameOf(form)))];
            var bundle = BundlePlan.NameOf($"Role/Templates/{group.Key}");
            build.Package.Add(new BundlePlan(bundle, Key.Of("figures 7 " + _form, [.. kits, .. group]), names,
                [BundlePlan.NameOf(Shared)], writer =>
                {
                    foreach (var form in forms)
                    {
                        var name = NameOf(form);
                        var figure = files.Read(() =>
                        {
                            var recipe = ModelRecipe.Read(files, form.File.Path[Art.Length..], form.Star);
                            var built = FigureTemplate.Build(recipe, name);
                            Equip(built, recipe);
                            CheckCalls(built, form.File, typeof(CharacterPerformer));
                            return built;
                        });
                        Write(writer, bundle, name, figure, [.. AllNames(name).Skip(1)]);
                    }
                }));
        }
        AddPlates(build, files, kits);
        AddChests(build, files, kits);
        AddDress(build, files, kits);
        AddScenes(build, files, kits);
    }

    /// <summary>All kinds of things stand on the same ones, under names of their own.</summary>
    static void AddPlates(Build build, SourceFolder files, SourceFile[] kits)
    {
        var plates = build.Sources.Under(Plates, ".model").ToArray();
        if (build.Sources.Find(Plates + "/names.txt") is not { } list)
            return;
        string[] kinds = [.. list.Lines().Select(line => line.Text)];
        var bundle = BundlePlan.NameOf("Role/Plates");
        build.Package.Add(new BundlePlan(bundle, Key.Of("plates 1 " + Key.EngineForm, [.. kits, .. plates, list]),
            [.. plates.SelectMany(NamesOf)], [BundlePlan.NameOf(Shared)], writer =>
            {
                foreach (var file in plates)
                    Write(writer, bundle, file.Name,
                        files.Read(() => FigureTemplate.Build(ModelRecipe.Read(files, file.Path[Art.Length..]), file.Name)),
                        [.. NamesOf(file).Skip(1)]);
            }));

        IEnumerable<string> NamesOf(SourceFile file) =>
            kinds.Select(kind => $"{kind}_{char.ToUpperInvariant(file.Name[0])}{file.Name[1..]}").Prepend(file.Name);
    }

    /// <summary>A chest drops in, waits, and opens when its "OpenBox" is set.</summary>
    static void AddChests(Build build, SourceFolder files, SourceFile[] kits)
    {
        var chests = build.Sources.Under(Chests, ".model").ToArray();
        var bundle = BundlePlan.NameOf("Models/Templates");
        build.Package.Add(new BundlePlan(bundle, Key.Of("chests 2 " + _form, [.. kits, .. chests]), [.. chests.Select(file => file.Name)],
            [BundlePlan.NameOf(Shared)], writer =>
            {
                foreach (var file in chests)
                {
                    var recipe = files.Read(() => ModelRecipe.Read(files, file.Path[Art.Length..]));
                    var root = files.Read(() => FigureTemplate.BuildWrapped(recipe, file.Name, "Box"));
                    var animator = root.Child(0).Get<Animator>()!;
                    AnimatorState[] states = [.. ((string[])["born", "idle", "open"]).Select(clip => new AnimatorState(clip, clip))];
                    animator.Graph = new AnimatorGraph(file.Name, states, [.. animator.Clips], new AnimatorMove("born", "idle"),
                        new AnimatorMove(null, "open", "OpenBox"));
                    animator.Node.Add(recipe.Values.GetValueOrDefault("opens") is { } kind
                        ? _chestKinds.GetValueOrDefault(kind[1])
                        ?? throw file.Fault(1, "MC603", $"chests open {string.Join(" or ", _chestKinds.Keys)}, not '{kind[1]}'")
                        : typeof(OpenBoxAnimationEvent));
                    CheckCalls(root, file);
                    Write(writer, bundle, file.Name, root, null);
                }
            }));
    }

    /// <summary>What avatars wear and ride on. One form serves the windows that show them closely, too.</summary>
    static void AddDress(Build build, SourceFolder files, SourceFile[] kits)
    {
        var clothes = build.Sources.Under(Dress, ".model").ToArray();
        var bundle = BundlePlan.NameOf("RoleExtend/Templates/dress");
        build.Package.Add(new BundlePlan(bundle, Key.Of("dress 1 " + Key.EngineForm, [.. kits, .. clothes]),
            [.. clothes.SelectMany(static file => (string[])[file.Name, file.Name + "_preview"])], [BundlePlan.NameOf(Shared)], writer =>
            {
                foreach (var file in clothes)
                    Write(writer, bundle, file.Name,
                        files.Read(() => FigureTemplate.Build(ModelRecipe.Read(files, file.Path[Art.Length..]), file.Name)),
                        [file.Name + "_preview"]);
            }));
    }

    /// <summary>Each name has a bundle of its own.</summary>
    static void AddScenes(Build build, SourceFolder files, SourceFile[] kits)
    {
        var scenes = build.Sources.Under(Scenes, ".scene").ToDictionary(file => file.Name);
        foreach (var (name, file) in scenes)
            Add(name, file);
        foreach (var line in build.Sources.Find(Scenes + "/names.txt")?.Lines() ?? [])
            build.Faults.Try(() =>
            {
                var (name, scene) = line.Pair();
                Add(name, scenes.GetValueOrDefault(scene) ?? throw line.Fault("MC602", $"there is no scene '{scene}'"));
            });

        void Add(string name, SourceFile file)
        {
            var bundle = BundlePlan.NameOf($"Scene/Templates/{name}");
            build.Package.Add(new BundlePlan(bundle, Key.Of("scene 2 " + _form, [.. kits, file]), [name],
                [BundlePlan.NameOf(Shared)], writer =>
                {
                    var scene = files.Read(() =>
                    {
                        var recipe = ModelRecipe.Read(files, file.Path[Art.Length..]);
                        var built = SceneTemplate.Build(recipe, name);
                        Meadow.Sow(built, recipe);
                        return built;
                    });
                    if (IsBoard(name))
                        EquipBoard(scene);
                    Write(writer, bundle, name, scene, null);
                }));
        }
    }

    /// <summary>Otherwise an effect or a sound is missing, and nobody knows why.</summary>
    /// <param name="later">What the game adds to it.</param>
    static void CheckCalls(Node figure, SourceFile file, params Type[] later)
    {
        if (figure.GetBelow<Animator>(includeInactive: true)?.FindUnansweredCalls(later).ToArray() is { Length: > 0 } calls)
            throw file.Fault(1, "MC604", $"its clips call {string.Join(", ", calls)}, which nothing answers");
    }

    /// <summary>What the game needs to move and dress it. Without this it would have to search each new figure.</summary>
    static void Equip(Node figure, ModelRecipe recipe)
    {
        var binder = figure.Add<ActorModelBinder>();
        binder.Rebind();
        var performer = figure.Add<RoleEntityPerformer>();
        (performer.Actor, performer.RoleAnimator, performer.Config) =
            (binder, binder.Anim, new ActorConfigData { UiRotOffset = _towardsShopper });
        figure.Add<RoleAnimFrameListener>();
        if (figure.Name.StartsWith('p'))
            EquipAvatar(figure, binder, performer.Config, recipe);
        else if (figure.Name.StartsWith('h'))
        {
            performer.Config.ShowUpVoices =
                [new ActorVoiceCfg { Audio = "Sound/Role:h0_" + (recipe.Values.GetValueOrDefault("voice")?[1] ?? "middle") }];
            figure.Add<JingJiConfig>().infoArray = _thorns;
        }
    }

    /// <summary>How it strikes a loser: thrown from the tool when the swing of its movement ends. Its voice, and whom it greets.</summary>
    static void EquipAvatar(Node figure, ActorModelBinder binder, ActorConfigData config, ModelRecipe recipe)
    {
        var (show, effects) = (figure.Add<FXRoleShowConfig>(), figure.Add<ActorEffectBinder>());
        (effects.NodeBinder, effects.FXShowConfig) = (binder, show);
        (show.AttackInfo.TriggerTime, show.AttackInfo.FlyMoveTime) = (.32f, .8f);
        (show.AttackInfo.IsBindSF, show.AttackInfo.AttachSrcPos, show.AttackInfo.AttachTargetPos) =
            (true, ActorModelBinder.WeaponEftNode1Path, ActorModelBinder.BodyNodePath);
        config.WinVoices = config.ShowUpVoices = [new ActorVoiceCfg { Audio = "Sound/Role:p001_voice" }];
        figure.Add<RoleRelationAnimation>();
        if (recipe.Values.GetValueOrDefault("friends") is { } friends)
            config.CpShow = [.. Enumerable.Range(1, friends.Count - 1)
                .Select(i => new ActorCpCfg { animation = "relation", cpChessID = friends.Whole(i), delay = AnswerDelay })];
    }

    static bool IsBoard(string name) => name.StartsWith("Scene_", StringComparison.Ordinal) && !name.Contains("_Hall");

    static void EquipBoard(Node scene)
    {
        var performer = scene.Add<BattleScenePerformer>();
        (performer.SceneSetting, performer.Obj_Light) = (scene.Add<SceneSettingRecorder>(), scene.Find("sun"));
        (performer.Obj_Left, performer.Obj_Right, performer.Obj_Rim) = (Bone("west"), Bone("east"), Bone("rim"));
        (performer.SceneCfg.SingeInitOffsetPos, performer.SceneCfg.TeamInitOffsetPos, performer.SceneCfg.PlaneSpace) =
            (default, default, TeammateBoard / 3f);

        Node? Bone(string name) => ActorModelBinder.RecursivelyFindNode(scene, name);
    }

    static string NameOf((SourceFile File, int Star) form) => form.Star == 1 ? form.File.Name : $"{form.File.Name}_c{form.Star}";

    static IEnumerable<string> AllNames(string name) => _qualities.Select(quality => name + quality).Prepend(name);

    /// <summary>Only heroes grow.</summary>
    static int[] StarsOf(SourceFile file) => file.Name.StartsWith('h') ? [1, 2, 3] : [1];

    /// <summary>Mesh and clips are assets of their own beside the tree of nodes.</summary>
    static void Write(BundleWriter writer, string bundle, string name, Node root, string[]? aliases)
    {
        var assets = new Dictionary<EngineObject, string>();
        writer.Add(name, "template", TemplateWriter.Write(root, part =>
        {
            switch (part)
            {
                case Mesh mesh: return Add(mesh, "mesh", () => MeshFile.Write(mesh));
                case AnimatorGraph graph: return Add(graph, "graph", () => GraphFile.Write(graph));
                case Material: return new AssetAddress(BundlePlan.NameOf(Shared), SharedMaterial);
                default: return null;
            }
        }), aliases: aliases);

        AssetAddress Add(EngineObject part, string kind, Func<byte[]> write)
        {
            if (!assets.TryGetValue(part, out var asset))
            {
                var before = assets.Values.Count(other => other.StartsWith($"{name}.{kind}", StringComparison.Ordinal));
                assets[part] = asset = $"{name}.{kind}{(before == 0 ? "" : before)}";
                writer.Add(asset, kind, write());
            }
            return new AssetAddress(bundle, asset);
        }
    }
}
