namespace Mirevo.Client.Tests.NativeBinding;

/// <summary>The binding against a shared library, without any C# on the other side.</summary>
public class LibraryTests : IClassFixture<SmallModule>
{
    public LibraryTests(SmallModule module) => module.Need();

    [Fact]
    public void ObjectsLiveInTheLibrary()
    {
        var fighter = new BattleCharacter(0) { id = 41 };
        var view = new BattleCharacter(fighter.swigCPtr, false);
        view.id++;
        view.Dispose();
        Assert.Equal((42, 0), (fighter.id, view.swigCPtr));
        fighter.Dispose();
        fighter.Dispose();
    }

    [Fact]
    public void MissingEntryFailsAloneAndEveryTime()
    {
        using var fighter = new BattleCharacter(0);
        for (var i = 0; i < 2; i++)
        {
            var error = Assert.ThrowsAny<NotSupportedException>(() => fighter.player_index);
            Assert.Contains("BattleCharacter_player_index_get", error.Message);
        }
        Assert.Equal(0, fighter.id);
    }

    [Fact]
    public void MissingModuleIsNamed()
    {
        for (var i = 0; i < 2; i++)
            Assert.Contains("LocalServerExporterModule", Assert.Throws<DllNotFoundException>(() => new server_data_buf(0)).Message);
    }

    [Fact]
    public void ReportedErrorsAreRaisedAfterTheCall()
    {
        using var buffer = new data_buf((nint)0);
        var range = Assert.Throws<IndexOutOfRangeException>(() => buffer[0]);
        Assert.Equal(("second", "first"), (range.Message, range.InnerException!.Message));

        var missing = Assert.Throws<ArgumentNullException>(() => buffer.AddRange(default));
        Assert.StartsWith("second Inner Exception: first", missing.Message);
        Assert.Equal("values", missing.ParamName);
        Assert.False(MVBattleExporterNative.SWIGPendingException.Pending);
    }

    [Fact]
    public void ErrorInACallbackDoesNotCutThroughTheLibrary()
    {
        using var fighter = new BattleCharacter(0);
        var places = new List<(nint, int, int)>();
        var slots = new BattleCharacterSlots
        {
            OnMoveTo = (context, x, y) =>
            {
                places.Add((context, x, y));
                if (places.Count == 1)
                    throw new InvalidOperationException("no such place");
            },
        };
        slots.Connect(fighter.swigCPtr);
        var replay = new IBattleMiddleware(fighter.swigCPtr, false);

        Assert.Equal("no such place", Assert.Throws<InvalidOperationException>(() => replay.advance()).Message);
        Assert.Equal(1, fighter.tag);
        Assert.True(replay.advance());
        Assert.Equal([(fighter.swigCPtr, 3, 4), (fighter.swigCPtr, 3, 4)], places);
    }

    [Theory]
    [InlineData("Glühwürmchen 螢", 18)]
    [InlineData("", 0)]
    [InlineData(null, -1)]
    public void TextsCrossBothWays(string? text, int bytes)
    {
        Assert.Equal(text, MVConfigModule.AGetGameConfigStringByID(1, text));
        Assert.Equal(bytes, MVConfigModule.AGetGameConfigIntByID(1, text));
    }
}
