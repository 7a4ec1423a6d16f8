namespace Mirevo.Desktop.Tests.Table;

[Collection(nameof(Game))]
public class PoolTests
{
    const string Figure = "Role/Templates/h001:h001";

    [NoAutoCreate]
    sealed class Requests : BattlePoolResAllocateSystem;

    sealed class Taker : ILoadingComplete
    {
        public List<(Node Object, Entity Entity, Entity Wanted)> Taken { get; } = [];

        Node? _loaded;

        public void OnLoadComplete(Node loadedObject) => _loaded = loadedObject;

        public void OnCreateComplete(Entity resEntity, Entity attachEntity) => Taken.Add((_loaded!, resEntity, attachEntity));
    }

    [Fact]
    public void EntitiesGetWhatTheyAskFor()
    {
        using var match = new ShownMatch();
        var (system, taker, gone) = (World.Default!.GetOrCreate<Requests>(), new Taker(), new Taker());
        var (patient, fickle, orphan) = (New(), New(), New());
        var (key, handle, left) = (StringMap.Instance.GetKey(Figure), system.Register(taker), system.Register(gone));
        system.PushLoadedRes(patient, new ResKeyData { resKey = key, processorHandle = handle });
        system.PushLoadedRes(fickle, new ResKeyData { resKey = key, processorHandle = handle });
        system.PushRemoveLoadedRes(fickle);
        system.PushLoadedRes(orphan, new ResKeyData { resKey = key, processorHandle = left });
        system.UnRegister(left);
        match.Until(() =>
        {
            system.Update();
            return taker.Taken.Count > 0;
        });
        system.Update();
        var (node, entity, wanted) = Assert.Single(taker.Taken);
        Assert.Equal(patient, wanted);
        Assert.Same(node, match.Entities.GetObject<Node>(entity));
        Assert.Empty(match.All<ResKeyData>());
        Assert.Empty(gone.Taken);
        node.Get<PoolNodePerformer>()!.attachNode.FreeSelf(true);

        Entity New() => match.Entities.Create(match.Entities.GetArchetype(ComponentType.Of<Position>()));
    }

    [Fact]
    public void GrassGrowsAndGoesWithItsBoard()
    {
        using var match = new ShownMatch();
        var board = new Node("board");
        board.SetActive(false);
        var meadow = board.Add<GrassAttachObject>();
        (meadow.resPath, meadow.range) = ("Role/Plates:plate_1", new Vector2(2, 3));
        board.SetActive(true);
        match.Until(() => board.Children.Count > 0);
        Assert.All(board.Children, tuft => Assert.True(Math.Abs(tuft.LocalPosition.X) <= 1 && Math.Abs(tuft.LocalPosition.Z) <= 1.5f));
        board.SetActive(false);
        Assert.Empty(board.Children);
        board.DestroyNow();
    }

    /// <summary>
    /// What lies outside of the picture is neither moved nor drawn, and what the fight hides is not shown by looking at it.
    /// </summary>
    [Fact]
    public void FiguresOutOfSightRest()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.Until(() => match.All<AreaPerformerData>().Length >= 4);
        BattleWorld.instance!.isEnableCullGroup = true;
        var system = World.Default!.GetOrCreate<BattleCullGroupSystem>();
        var camera = new Node("camera") { Position = new Vector3(0, 50, 0) }.Add<Camera>();
        system.targetCamera = camera;
        var figures = match.All<CharacterPerformerType>().Select(match.FigureOf).OfType<Node>().ToList();
        Look();
        Assert.All(figures, figure => Assert.False(figure.Get<Animator>()!.Enabled));

        camera.Node.LookAt(Vector3.Zero);
        Look();
        Assert.NotEmpty(figures);
        Assert.All(figures, figure => Assert.True(figure.Get<Animator>()!.Enabled && figure.GetBelow<SkinRenderer>()!.Enabled));
        system.Enabled = BattleWorld.instance.isEnableCullGroup = false;

        void Look()
        {
            system.Update();
            match.Run(.1f);
        }
    }

    /// <summary>A weapon that hung on the hand is part of the figure and still in the same place.</summary>
    [Fact]
    public void AWeaponGrowsOntoItsFigure()
    {
        using var content = new GameContent();
        var figure = PoolResProcessor.AllocateNode(Figure).node!;
        var skin = figure.GetBelow<SkinRenderer>()!;
        var weapon = new Node("club", skin.Bones[3]) { LocalPosition = new Vector3(.2f, .1f, 0), LocalAngles = new Vector3(0, 90, 0) };
        var form = weapon.Add<MeshFilter>();
        form.SharedMesh = new Mesh { Positions = [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1)], Triangles = [0, 1, 2] };
        weapon.Add<MeshRenderer>();
        var (place, bones) = (weapon.PointToWorld(new Vector3(1, 0, 0)), skin.Bones.Length);

        var combined = figure.Add<SkinCombineMesh>();
        combined.Combine(skin, [new(weapon.Parent!, form)]);
        Assert.Empty(figure.GetAllBelow<MeshRenderer>());
        var mesh = skin.SharedMesh!;
        Assert.Equal((bones + 1, bones), (skin.Bones.Length, (int)mesh.Bones[^3]));
        Assert.Equal(0,
            Vector3.Distance(place, Vector3.Transform(mesh.Positions[^3], mesh.BindPoses[bones] * skin.Bones[bones].Matrix)), .001);
        combined.HideWeapons(false);
        Assert.Equal(Vector3.Zero, weapon.Parent!.LocalScale);
        figure.DestroyNow();
        PoolResProcessor.Clear(false); // the next test has other files
    }
}
