namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class CanvasTests
{
    static readonly ByteColor _red = new(255, 0, 0), _green = new(0, 255, 0), _blue = new(0, 0, 255),
        _white = ByteColor.White, _black = new(0, 0, 0);

    /// <summary>Each lies one step further to the right than the one before, so that all are seen at once.</summary>
    [Fact]
    public void PopupsEffectsAndToastsLieAboveEachOther()
    {
        var picture = Display.Shoot(() =>
        {
            var camera = AddCamera();
            AddCanvas(camera, 1002, 2, _blue);
            AddCanvas(null, -5, 3, _white); // over all cameras, whatever its order
            AddCanvas(camera, 1000, 0, _red);
            var effect = new Node("effect") { Layer = Layers.UI, Position = new Vector3(50 * 1 - 75, 0, 0) }.Add<MeshFilter>();
            effect.SharedMesh = new Mesh { Positions = [new(-50, -50, 0), new(-50, 50, 0), new(50, 50, 0), new(50, -50, 0)],
                Triangles = [0, 1, 2, 0, 2, 3] };
            var renderer = effect.Node.Add<MeshRenderer>();
            (renderer.SharedMaterial, renderer.SortOrder) = (new Material(Shader.Find("Sprites/Default")!) { Color = _green }, 1001);
        });
        Assert.Equal([_red, _green, _blue, _white, _white, _black], new[] { -100, -50, 0, 50, 100, 160 }.Select(x => At(picture, x, 0)));
    }

    sealed class Popup : Component
    {
        protected override void HookRectChanged() => new RectNode("another").Add<Canvas>();
    }

    [Fact]
    public void WindowsMayOpenWhileTheScreenChangesItsSize()
    {
        using var stage = new Stage();
        stage.Root.Add<Popup>();
        var last = new RectNode("last");
        last.Add<Canvas>();

        Screen.Resize(2668, 750);

        Assert.Equal(Canvas.ScreenSize, last.Size);
    }

    [Fact]
    public void ClipsMasksAndGroupsCutAndFade()
    {
        var picture = Display.Shoot(() =>
        {
            var root = AddCanvas(AddCamera(), 0, 0, _black).Parent!;
            var clip = Stage.Add("clip", root, 0, 100, 100, 100);
            clip.Add<RectClip>();
            Stage.Add("cut", clip, 50, 0).Add<Image>().Color = _red;

            var mask = Stage.Add("mask", root, 0, -100, 100, 100);
            mask.Add<Image>().Sprite = HalfSprite();
            mask.Add<ShapeMask>().ShowGraphic = false;
            Stage.Add("shaped", mask, 0, 0, 200, 200).Add<Image>().Color = _green;

            var group = Stage.Add("group", root, 200, 0);
            group.Add<CanvasGroup>().Alpha = .5f;
            Stage.Add("faded", group).Add<Image>().Color = _white;
        }, frames: 2);
        Assert.Equal([_black, _red, _black], new[] { -25, 25, 75 }.Select(x => At(picture, x, 100)));
        Assert.Equal([_black, _black, _green, _black], new[] { -75, -25, 25, 75 }.Select(x => At(picture, x, -100)));
        Assert.InRange(At(picture, 200, 0).R, 126, 129);
    }

    [Fact]
    public void HollowFramesStayHollowAtTheSizeOfTheirPicture()
    {
        var picture = Display.Shoot(() =>
        {
            var root = AddCanvas(AddCamera(), 0, 0, _black).Parent!;
            Add(-100, 100);
            Add(100, 160);

            void Add(float x, float height)
            {
                var frame = Stage.Add("frame", root, x, 0, 100, height).Add<Image>();
                (frame.Sprite, frame.Type, frame.FillCenter) = (Square(), ImageType.Sliced, false);
            }
        });
        Assert.Equal([_white, _black, _white, _white, _black, _white],
            new[] { -140, -100, -60, 60, 100, 140 }.Select(x => At(picture, x, 0)));

        static Sprite Square() =>
            new("square", Pack(new Picture(100, 100, [.. Enumerable.Repeat(_white, 100 * 100)])),
                new Rect(0, 0, 100, 100), new Vector4(25));
    }

    [Fact]
    public void ColoursOfAMeshRunIntoOneAnother()
    {
        var picture = Display.Shoot(() => AddCanvas(AddCamera(), 0, 0, _white).Add<DarkBelow>());
        Assert.All([-25, 0, 25], y => Assert.InRange(At(picture, -75, y).R, 255 * (y + 50) / 100 - 8, 255 * (y + 50) / 100 + 8));
    }

    [Fact]
    public void OnlyWhatChangedIsDrawnAnew()
    {
        var picture = Display.Shoot(() =>
        {
            var root = AddCanvas(AddCamera(), 0, 0, _black).Parent!;
            var images = Enumerable.Range(0, 5).Select(i => Stage.Add($"{i}", root, 60 * i - 120, 100, 50, 50).Add<Image>()).ToArray();
            Frame.Run();
            UiStatistics.Reset();
            images[0].Color = _red;
            images[1].Node.SetActive(false); // the ones behind it move up in the buffer
            images[2].Color = _green;
            images[3].RectNode.AnchoredPosition += new Vector2(0, -100);
            images[4].Type = ImageType.Filled;
            images[4].FillMethod = FillMethod.Horizontal;
            images[4].FillAmount = .5f; // without a sprite it is a plain area all the same
        });
        Assert.Equal([_red, _black, _green, _black, _white], Enumerable.Range(0, 5).Select(i => At(picture, 60 * i - 120, 100)));
        Assert.Equal(_white, At(picture, 60, 0));
        Assert.Equal(1, UiStatistics.MeshesBuilt); // colours and places need no new mesh
    }

    [Theory]
    [InlineData(50, 100, 4, 0, 12, 16)]
    [InlineData(100, 50, 0, 4, 16, 12)]
    public void CroppedPicturesShowTheirMiddle(float width, float height, float left, float bottom, float right, float top)
    {
        var sprite = HalfSprite();
        var place = sprite.Picture!.Place;
        Assert.Equal(new Vector4(left, bottom, right, top),
            ImageMesh.Middle(sprite, new Vector2(width, height)) * SpritePages.Side - new Vector4(place.X, place.Y, place.X, place.Y));
    }

    [Fact]
    public void PicturesThatNobodySeesMakeRoomForOthers()
    {
        const int Side = 1000; // a page each
        var (before, after) = (0, 0);
        var picture = Display.Shoot(() =>
        {
            var camera = AddCamera();
            Add(0, _red);
            var hidden = Add(3, _green);
            Frame.Run();
            hidden.SetActive(false);
            before = SpritePages.Texture.Pages;
            for (var i = 0; i < 2 * before; i++)
            {
                Frame.Run();
                _ = Plain(_blue).Place;
            }
            hidden.SetActive(true);
            after = SpritePages.Texture.Pages;

            Node Add(int step, ByteColor color)
            {
                var sheet = AddCanvas(camera, step, step, _white);
                sheet.Get<Image>()!.Sprite = new Sprite("large", Plain(color), new Rect(0, 0, Side, Side));
                return sheet;
            }
        });
        Assert.Equal(before, after);
        Assert.Equal([_red, _green], new[] { -75, 75 }.Select(x => At(picture, x, 0)));

        static AtlasPicture Plain(ByteColor color) => Pack(new Picture(Side, Side, [.. Enumerable.Repeat(color, Side * Side)]));
    }

    [Fact]
    public void ControlsWithSpritesOfAClosedAtlasTakeNoRoom() => Display.Run(static () =>
    {
        using var game = new Game();
        var picture = Pack(new Picture(300, 300));
        var atlas = new Atlas("test", [picture]);
        var sprite = new Sprite("large", picture, new Rect(0, 0, 300, 300));
        atlas.Add(sprite);
        AddCanvas(AddCamera(), 0, 0, _white).Get<Image>()!.Sprite = sprite;
        game.Run();
        var place = picture.Place;
        atlas.DestroyNow();
        game.Run();
        Assert.Equal(place, Pack(new Picture(300, 300)).Place);
    });

    [Fact]
    public void AnOpaquePageHidesTheSceneUntilItFades()
    {
        Display.Run(() =>
        {
            using var game = new Game();
            var eye = new Node("eye").Add<Camera>();
            (eye.Clear, eye.Background) = (CameraClear.Color, _red);
            var page = AddCanvas(AddCamera(), 0, 0, _blue);
            page.Fill();
            page.Get<Image>()!.Canvas!.Opaque = true;
            game.Run();
            Assert.True(Surfaces.IsSceneCovered);
            page.Parent!.Add<CanvasGroup>().Alpha = .5f;
            game.Run();
            Assert.False(Surfaces.IsSceneCovered);
        });
    }

    static Camera AddCamera()
    {
        var camera = new Node("ui camera").Add<Camera>();
        (camera.Orthographic, camera.Near, camera.Far, camera.LayerMask) = (true, -100000, 100000, 1 << Layers.UI);
        (camera.Clear, camera.Background) = (CameraClear.Color, Color.Black);
        return camera;
    }

    static RectNode AddCanvas(Camera? camera, int order, int step, ByteColor color)
    {
        var root = new RectNode($"canvas {order}") { Layer = Layers.UI };
        var canvas = root.Add<Canvas>();
        (canvas.Camera, canvas.SortOrder, canvas.PlaneDistance) = (camera, order, -order);
        var sheet = Stage.Add("sheet", root, 50 * step - 75);
        sheet.Add<Image>().Color = color;
        return sheet;
    }

    /// <summary>Only its right half is there.</summary>
    internal static Sprite HalfSprite()
    {
        var picture = new Picture(16, 16);
        for (var i = 0; i < picture.Pixels.Length; i++)
            picture.Pixels[i] = i % 16 >= 8 ? ByteColor.White : ByteColor.Clear;
        return new Sprite("half", Pack(picture), new Rect(0, 0, 16, 16));
    }

    static AtlasPicture Pack(Picture picture) =>
        new(picture.Width, picture.Height, new FiledBytes(AtlasPicture.Pack(picture).ToArray()), start: 0);

    /// <summary>Canvas units from the middle.</summary>
    static ByteColor At(Picture picture, float x, float y)
        => picture[(int)(picture.Width / 2 + x * Canvas.ScreenScale), (int)(picture.Height / 2 + y * Canvas.ScreenScale)];

    sealed class DarkBelow : MeshModifier
    {
        public override void Modify(VertexList mesh)
        {
            foreach (ref var vertex in mesh.Vertices)
                if (vertex.Position.Y < 0)
                    vertex.Color = _black;
        }
    }
}
