namespace Mirevo.ContentBuilder.Tests;

public sealed class FaultTests
{
    [Theory]
    [InlineData("tables/accountlevelinfo.json", "[\n{\"Level\":1},\n{\"Needexp\":8}\n]", 3, "MC203")]
    [InlineData("tables/modeinfo.json", "[\n{\"Mode\":\"NOBODY\"}\n]", 2, "MC203")]
    [InlineData("tables/common.json", "{\n\"PvpMatchMaxPlayers\": 8,\n\"Nothing\": 1\n}", 3, "MC203")]
    [InlineData("tables/nothing.json", "[\n]", 1, "MC201")]
    [InlineData("tables/accountlevelinfo.json", "[\n{\"Level\":1,\"Awards\":[{\"Id\":5}]}\n]", 2, "MC211")]
    [InlineData("tables/common.json", "{\n\"PvpMatchMaxPlayers\": 8,\n\"DefaultHeadPics\": \"5,6\"\n}", 3, "MC211")]
    [InlineData("tables/lineupinfo.json", "[\n{\"Icon\":\"nobody\"}\n]", 2, "MC212")]
    [InlineData("tables/loadingrankinfo.json", "[\n{\"LanguageId\":\"No_Such\"}\n]", 2, "MC213")]
    [InlineData("tables/modeinfo.json", "[\n{\"Mode\":\"MELEE\"}\n]", 2, "MC213")]
    [InlineData("global/GlobalConfig.json", "{\n\"HallBgm\":[\"Sound/Bgm/nobody\"]\n}", 2, "MC214")]
    [InlineData("art/kit/motion/kick.model", "clip kick .5\n  event .25 AnimEvent 1|Sound/Role:nobody", 2, "MC214")]
    [InlineData("art/scenes/Scene_3_99.scene", "", 1, "MC215")]
    [InlineData("texts/Chinese/Common.txt", "Common_Yes = 是\nMatch_1 = 停止了匹配", 2, "MC305")]
    [InlineData("texts/Chinese/Common.txt", "Match_1 = {0}停止了匹配", 1, "MC304")]
    [InlineData("texts/Chinese/Common.txt", "Common_Yes = 是\nMatch_1 = {0}停止了匹配\nCommon_Yes = 好", 3, "MC303")]
    [InlineData("texts/Chinese/Common.txt", "Common_Yes = 是\nMatch_1 = {0}停止了匹配\nCommon_No =", 3, "MC101")]
    [InlineData("texts/English/Common.txt", "Common_Yes = Yes\nMatch_1 = {0 stopped", 2, "MC310")]
    [InlineData("art/atlas/common/names.txt", "big = ui_row 80x40\nround = ui_ring", 2, "MC403")]
    [InlineData("art/atlas/other/ui_row.svg", "<svg width=\"1\" height=\"1\"/>", 1, "MC404")]
    [InlineData("art/atlas/common/borders.txt", "ui_row = 1,2,3", 1, "MC401")]
    [InlineData("art/atlas/common/names.txt", "wide = ui_row 3000x8", 1, "MC405")]
    [InlineData("sounds/ui.snd", "sound click\nstruck glass 900", 2, "MC501")]
    [InlineData("sounds/ui.snd", "sound click\nplay click", 1, "MC501")]
    [InlineData("sounds/song.tune", "tune song order A\nsection A I V\npart lead flute\nlead A : 1 2 3 4 5", 4, "MC501")]
    [InlineData("sounds/song.tune", "tune song order A\nsection A I\npart lead flute\nphrase a : 1 @a\nlead A : @a", 5, "MC501")]
    [InlineData("sounds/song.tune", "phrase a : 1\nphrase a : 2", 2, "MC501")]
    [InlineData("sounds/song.tune", "tune song order A\nsection A I I\npart lead flute\nlead A : 1 2 3 4 | .", 1, "MC501")]
    [InlineData("videos/a.vid", "video a 2\nlayer nobody 0 0 10 10", 2, "MC601")]
    [InlineData("videos/a.vid", "video a 2\nlayer ui_row 0 0 10 10\nsay 1 No_Such 1", 3, "MC601")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Plate\">\n<img sprite=\"ui_nothing\"/>\n</panel>", 2, "UI172")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Plate\">\n<txt style=\"row\" text=\"#No_Such\"/>\n</panel>", 2, "UI171")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Plate\">\n<img colour=\"$ink\"/>\n</panel>", 2, "UI103")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Plate\">\n<Knob/>\n</panel>", 2, "UI104")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Plate\">\n<node id=\"a\"/>\n<node id=\"a\"/>\n</panel>", 3, "UI151")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Plate\">\n<c.Plate Price=\"much\"/>\n</panel>", 2, "UI142")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Plate\">\n<c.Plate Title=\"@Titel\"/>\n</panel>", 2, "UI152")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Plate\">\n<btn click=\"Bye(1)\"/>\n</panel>", 2, "UI157")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Plate\">\n<btn enter=\"Buy(1)\"/>\n</panel>", 2, "UI155")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Plate\">\n<node at=\"t 0,-20\" dock=\"t 60\"/>\n</panel>", 2, "UI163")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Nobody\"/>", 1, "UI131")]
    [InlineData("ui/Templates/A.xml",
        "<panel>\n<item class=\"Till\">\n<node id=\"Drawer\"/><node id=\"Sum\"/>\n</item>\n</panel>", 2, "UI154")]
    [InlineData("ui/Templates/A.xml", "<panel class=\"Plate\">\n</window>", 2, "UI101")]
    public void EachFaultNamesItsPlace(string file, string text, int line, string code)
    {
        using var workshop = new Workshop { [file] = text };
        workshop.Build(out var faults);
        var fault = Assert.Single(faults);
        Assert.Equal(($"content/{file}", line, code), (fault.File, fault.Line, fault.Code));
    }

    /// <summary>A hero's drawing has several names, and tables and windows ask for them.</summary>
    [Fact]
    public void AMissingDrawingIsToldOnce()
    {
        using var workshop = new Workshop
        {
            ["art/atlas/common/names.txt"] = "big = ui_ring 80x40\nround = ui_ring\ndot = ui_dot",
            ["tables/lineupinfo.json"] = "[\n{\"Icon\":\"round\"}\n]",
            ["ui/Templates/A.xml"] = "<panel class=\"Plate\">\n<img sprite=\"big\"/><img sprite=\"ui_ring\"/>\n</panel>",
        };
        workshop.Build(out var faults);
        Assert.Equal([("MC403", 1), ("MC403", 3)], faults.Select(fault => (fault.Code, fault.Line)));
    }

    /// <summary>A misspelt one would check nothing.</summary>
    [Fact]
    public void FieldsWithReferencesAreInTheSchema()
    {
        var schema = Msg.ResReflection.Descriptor.Dependencies.Append(Msg.ResReflection.Descriptor).SelectMany(file => file.MessageTypes)
            .SelectMany(message => message.Fields.InDeclarationOrder().Select(field => $"{message.Name}.{field.Name}")).ToHashSet();
        string[] fields = [.. TableFields.Texts, .. TableFields.Sprites, .. TableFields.Rows.Keys,
            .. TableFields.Rows.Values.Where(target => target.Contains('.')), .. TableFields.TextsByValue.Select(text => text.Field)];
        Assert.Equal([], fields.Except(schema));
    }

    [Fact]
    public void TextsThatTheGameAsksForMustExist()
    {
        using var workshop = new Workshop();
        workshop.Build(out var faults, code: Client.Framework.ClientCode.Floors);
        Assert.Contains(faults,
            fault => (fault.File, fault.Code) == ("content/texts/English", "MC307") && fault.Text.Contains("'Mall_Discount'"));
    }

    /// <summary>Somebody gives a text another meaning, and another window still shows it as it is.</summary>
    [Fact]
    public void TextsThatTheGameAsksForGetAllTheirValues()
    {
        using var workshop = new Workshop { ["texts/English/Mall.txt"] = "HallMall_9 = {0} of {1}\nHallMall_34 = {0} {1} {2}",
            ["texts/Chinese/Mall.txt"] = "HallMall_9 = {1}{0}\nHallMall_34 = {0}{1}{2}" };
        workshop.Build(out var faults, code: Client.Framework.ClientCode.Floors);
        var misfits = faults.Where(fault => fault.Code == "MC311").ToArray();
        Assert.NotEmpty(misfits);
        Assert.All(misfits, fault => Assert.Contains("\"HallMall_9\"", File.ReadLines(fault.File).ElementAt(fault.Line - 1)));
    }

    /// <summary>Who sees a text while writing it compiles the code with its new value afterwards.</summary>
    [Fact]
    public void ADraftWaitsForNoValue()
    {
        using var workshop = new Workshop { IsDraft = true, ["texts/English/Mall.txt"] = "HallMall_9 = {0} of {1}",
            ["texts/Chinese/Mall.txt"] = "HallMall_9 = {1}{0}" };
        workshop.Build(out var faults, code: Client.Framework.ClientCode.Floors);
        Assert.Contains(faults, fault => fault.Code == "MC311");
        Assert.DoesNotContain(faults, fault => !fault.IsWarning);
    }

    [Fact]
    public void OneRunFindsAllFaults()
    {
        using var workshop = new Workshop { ["tables/modeinfo.json"] = "[\n{\"A\":1},\n{\"B\":2}\n]",
            ["ui/Templates/A.xml"] = "<panel class=\"Plate\"><Knob/></panel>" };
        workshop.Build(out var faults);
        Assert.Equal(3, faults.Length);
        Assert.False(Directory.Exists(workshop.Package));
    }
}
