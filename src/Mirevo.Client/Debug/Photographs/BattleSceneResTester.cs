/*
 * Photographs the chosen boards one at a time, then avatars, heroes and hero skins standing on the
 * first board that could be made. ProcessTest runs only if this source is chosen and a match is
 * active; it hides the match and adds a second camera shifted by _studio, where boards and figures
 * are built. PhotographFigures hands lazy sequences from Avatars, Heroes and Skins to
 * PhotographEach, which places up to sixteen figures, takes the picture and destroys them before
 * the next group is made. Disposal of the board, the camera and the staging puts the match back on
 * screen.
 */
using System.Collections;

namespace Mirevo.Client.Debug;

/// <summary>Boards, then avatars, heroes and their skins on the first of them, in groups that fill it.</summary>
public class BattleSceneResTester : Tester
{
    const float BoardSettling = .2f, FigureSettling = .5f, AvatarScale = 1.2f;

    /// <summary>Figures of a picture stand in every second column and row.</summary>
    const int Columns = 4, PerPicture = Columns * Columns, Spacing = 2, BoardWidth = 8;

    /// <summary>
    /// Serves twice: as the highest star heroes are shown with, and as the size of the groups into
    /// which Skins divides a series.
    /// </summary>
    const int Stars = 3;

    /// <summary>Away from the match, whose pieces come and go as they like.</summary>
    static readonly Vector3 _studio = new(0, 0, 300);

    public override IEnumerator ProcessTest()
    {
        var config = Get<TesterConfig>()!;
        if (!config.CheckCapturesSrc(ScreenCapturesSrc.BattleScene) || !BattleRunState2.IsInstanceActive)
            yield break;
        using var stage = new Staging(pausesMatch: true);
        stage.Hide(TesterHelper.GetCurrentSceneTemplates()); // its sun would shine here, too
        stage.Hide(UIBattle.Instance?.Node);
        stage.Hide(UIBattlePlayerFinish.Instance?.Node);
        stage.Hide(UITopTipWindow.Instance?.Node);
        // The copied camera is moved by the same vector as the boards and figures, so they appear
        // where the match would show them.
        using var camera = new FarCamera(BattleCamera.Instance.Cam, _studio);

        var ground = default(string);
        foreach (var entry in config.SelectChessSkins)
        {
            // Only the part before the comma is a key: "a/b,c" loads "a/b", while its picture is
            // called "b,c". The board is destroyed at the end of each turn, so two never overlap.
            using var board = Board.Create(entry.Split(',')[0]);
            if (board == null)
                continue;
            // Keeps the first entry whose board could be made. If none could, it stays null and no
            // figures are photographed.
            ground ??= entry;
            yield return Wait.Seconds(BoardSettling);
            yield return Photograph("BattleScene/" + Path.GetFileName(entry));
        }
        if (ground != null)
            yield return PhotographFigures(config, ground.Split(',')[0]);
    }

    /// <summary>Where the next figure of a picture stands.</summary>
    internal static int CellOf(int index) => index % Columns * Spacing + index / Columns % Columns * Spacing * BoardWidth;

    IEnumerator PhotographFigures(TesterConfig config, string key)
    {
        using var board = Board.Create(key);
        var name = Path.GetFileName(key);
        yield return PhotographEach(Avatars(config), $"Role/Player/{name}_0");
        // Stars count from 1 but file names from 0, so heroes with one star end in _0 before the
        // number of the picture.
        for (var star = 1; star <= Stars; star++)
            yield return PhotographEach(Heroes(config, (uint)star), $"Role/Chess/{name}_{star - 1}");
        for (var place = 0; place < Stars; place++)
            yield return PhotographEach(Skins(config, place), $"Role/ChessSkin/{name}_{place}");
    }

    /// <param name="figures">Made as they are needed: all heroes together would fill the memory.</param>
    IEnumerator PhotographEach(IEnumerable<Node> figures, string name)
    {
        // Index of the last figure so far, which ends the file name: 20 figures give pictures _15
        // and _19.
        var last = -1;
        // Chunk draws only one group from the lazy sequence before handing it over, so the next
        // figures are created after the finally block has destroyed these.
        foreach (var group in figures.Chunk(PerPicture))
        {
            last += group.Length;
            try
            {
                // With four columns two cells apart on a board eight wide, index 5 gets cell 1 * 2
                // + 1 * 2 * 8 = 18, and index 15 gets 6 + 48 = 54.
                foreach (var (index, figure) in group.Index())
                    figure.Position = _studio + TesterHelper.GetPosition(CellOf(index));
                yield return Wait.Seconds(FigureSettling);
                yield return Photograph($"{name}_{last}");
            }
            finally
            {
                foreach (var figure in group)
                    figure.DestroyNow();
            }
        }
    }

    /// <summary>
    /// Models that the table doesn't list are skipped silently, those that can't be built are
    /// logged. Neither leaves a gap, as cells are given only to figures that are returned.
    /// </summary>
    static IEnumerable<Node> Avatars(TesterConfig config)
    {
        foreach (var model in config.SelectPlayerSkins)
        {
            if (AvatarModels.Find(model) is not { } skin)
                continue;
            if (ChessPlayerDecorateHelper.GetChessPlayerModel(skin.ModelPath, AvatarModels.ClothesOf(skin),
                isHightQuality: false) is not { } figure)
            {
                Log.Error("无法获取到棋手模型" + skin.ModelPath);
                continue;
            }
            figure.Angles = new Vector3(0, 180, 0);
            figure.SetActive(true);
            // Figures without a performer or its configuration keep the scale they were made with.
            if (figure.Get<RoleEntityPerformer>()?.Config is { } look)
                figure.LocalScale = new Vector3(AvatarScale * look.GetLvlConfig(1).SceneScale);
            yield return figure;
        }
    }

    static IEnumerable<Node> Heroes(TesterConfig config, uint star)
    {
        foreach (var entry in config.SelectChessmans)
        {
            // An entry that is no number, or a hero without a card for this star, is passed over.
            if (!uint.TryParse(entry, out var id) || ChessCardResManager.Instance.GetResByCardId(id, star) is not { } hero)
                continue;
            if (TesterHelper.CreateChessManByOldId(hero.EntityResId) is { } figure)
                yield return Pose(figure, (int)star);
            else
                Log.Error("截图无法获取棋子模型" + hero.LocalizedName);
        }
    }

    /// <param name="place">In groups of three: series have a skin for each star.</param>
    static IEnumerable<Node> Skins(TesterConfig config, int place)
    {
        // With groups of three, place 0 takes the skins 0, 3, 6 and so on of each series, and
        // poses them as figures with one star. The card for star 1 is looked up just to get the
        // hero's CardResId.
        foreach (var entry in config.SelectChessmanSkins)
        {
            if (!uint.TryParse(entry, out var id) || ChessCardResManager.Instance.GetResByCardId(id, 1) is not { } hero)
                continue;
            foreach (var series in ChessSkinManager.Instance.GetChessSkinByChessId(hero.CardResId))
                foreach (var skin in SkinSeriesData.Create(series).listSkinData.Where((_, index) => index % Stars == place))
                    if (TesterHelper.CreateChessSkinMan(skin.goodsData.ID) is { } figure)
                        yield return Pose(figure, place + 1);
                    else
                        Log.Error("截图无法获取棋子皮肤模型" + skin.goodsData.Name);
        }
    }

    /// <summary>
    /// Returns the figure it was given. One without a performer is still turned and shown, but gets
    /// no scale, animation or shader.
    /// </summary>
    static Node Pose(Node figure, int star)
    {
        figure.Angles = new Vector3(0, 180, 0);
        figure.SetActive(true);
        if (figure.Get<RoleEntityPerformer>() is not { } role)
            return figure;
        role.ComputeCurrentScale(star);
        role.PlayAnim(BattleConfig.Instance.ChessmanAnimCfg.IdleAnimName, 0, 0, 0);
        UIBattleHelper.SetModelShader(figure, UIBattleHelper.ShaderModelType.Scene, 0);
        return figure;
    }

    /// <summary>A copy of a board, alone in the middle.</summary>
    sealed class Board(Node node) : IDisposable
    {
        /// <returns>Null if there is none, or something else of that name.</returns>
        public static Board? Create(string key)
        {
            if (ResourceManagerExt.LoadAndInstantiate<BattleScenePerformer>(key) is not { } performer)
                return null;
            performer.ApplyScene(new SceneCreateData());
            // Added to the position the board already has, so an offset of its own is kept.
            performer.Node.Position += _studio;
            return new Board(performer.Node);
        }

        public void Dispose() => node.DestroyNow();
    }
}
