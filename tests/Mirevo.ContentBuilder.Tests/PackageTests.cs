using System.Text;
using System.Text.Json;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder.Tests;

public sealed class PackageTests : IDisposable
{
    readonly Workshop _workshop = new();

    public void Dispose() => _workshop.Dispose();

    [Fact]
    public void EqualSourcesGiveEqualBytes()
    {
        _workshop["sounds/ui.snd"] = "sound click vary 2 .4\nstruck wood 900 env .001 .05\nmaterial wood 1:1:1 2.7:.4:.5";
        _workshop.Build();
        var other = Path.Combine(_workshop.Package, "..", "other");
        _workshop.Build(out _, other);
        Assert.Equal(Workshop.Read(_workshop.Package), Workshop.Read(other));
    }

    [Fact]
    public void OnlyWhatChangedIsMadeAgain()
    {
        Assert.True(_workshop.Build() > 3);
        Assert.Equal(0, _workshop.Build());

        var before = Workshop.Read(_workshop.Package);
        _workshop["texts/Chinese/Common.txt"] = "Common_Yes = 是是\nMatch_1 = {0}停止了匹配";
        _workshop.Build();
        var changed = Workshop.Read(_workshop.Package).Where(file => before[file.Key] != file.Value)
            .Select(file => file.Key.Replace('\\', '/'));
        Assert.Equal(["Config/Localization/Chinese.bin", "build.json", "files.txt"], changed.Order(StringComparer.Ordinal));
    }

    /// <summary>Films show drawings larger than windows do, and they stay sharp.</summary>
    [Fact]
    public void AFilmHasItsDrawingsAsLargeAsItShowsThem()
    {
        _workshop["videos/a.vid"] = "video a 2\nlayer ui_row 0 0 100 30\nlayer ui_row 0 0 80 40\nlayer ui_btn 0 0 30 15";
        _workshop.Build();
        var film = Bundle.Open(_workshop.BundleFile("Video/a"))!;
        var sizes = new[] { "ui_row", "ui_btn" }.Select(name => film.Load<Texture>(name)!).Select(picture => (picture.Width, picture.Height));
        Assert.Equal([(100, 50), (60, 30)], sizes);
    }

    [Fact]
    public void WhatAFailedBuildHasWrittenDoesNotStay()
    {
        _workshop.Build();
        var before = Workshop.Read(_workshop.Package);
        _workshop["texts/English/Common.txt"] = "Common_Yes = Yep\nMatch_1 = {0} stopped the search";
        _workshop["builtin/logo.svg"] = "<svg";
        _workshop.Build(out var faults);
        Assert.NotEmpty(faults);

        _workshop["texts/English/Common.txt"] = "Common_Yes = Yes\nMatch_1 = {0} stopped the search";
        _workshop["builtin/logo.svg"] = null;
        _workshop.Build();
        Assert.Equal(before, Workshop.Read(_workshop.Package));
    }

    [Fact]
    public void WhatHasNoSourceAnyMoreIsRemoved()
    {
        _workshop["tables/setname.json"] = "[\n{\"Count\":1}\n]";
        _workshop.Build();
        var table = Path.Combine(_workshop.Package, "Config/resbin/setname.bin");
        Assert.True(File.Exists(table));

        _workshop["tables/setname.json"] = "[\n]";
        _workshop.Build();
        Assert.Equal(0, new FileInfo(table).Length);

        File.WriteAllText(Path.Combine(_workshop.Package, "left.over"), "");
        _workshop.Build();
        Assert.False(File.Exists(Path.Combine(_workshop.Package, "left.over")));
    }

    [Fact]
    public void TheFileListNamesEveryFileWithItsDigest()
    {
        _workshop.Build();
        foreach (var line in File.ReadAllLines(Path.Combine(_workshop.Package, "files.txt")))
        {
            var fields = line.Split('|');
            var bytes = File.ReadAllBytes(Path.Combine(_workshop.Package, fields[0]));
            Assert.Equal([fields[0], Convert.ToHexString(System.Security.Cryptography.MD5.HashData(bytes)).ToLowerInvariant(),
                bytes.Length.ToString(), "0"], fields);
        }
    }

    [Fact]
    public void TheManifestListsDependenciesBeforeDependants()
    {
        _workshop["ui/Templates/Common/Plate.xml"] = "<panel class=\"Plate\" size=\"100,50\" sprite=\"ui_row\"/>";
        _workshop.Build();
        var manifest = Bundle.Open(Path.Combine(_workshop.Package, BundlePlan.Folder, "Android_Assetbundles"))!;
        var entries = BundleEntry.Read(manifest.Load<TextAsset>(BundleEntry.ManifestAsset)!.Bytes);
        Assert.Equal(["artresources/ui/textures/common.ab"],
            entries.Single(entry => entry.Name == "artresources/ui/templates/common/plate.ab").Dependencies);

        var list = Scrambled.Bytes(File.ReadAllBytes(Path.Combine(_workshop.Package, BundlePlan.Folder, "Android_Assetbundles.bin")));
        using var json = JsonDocument.Parse(Encoding.UTF8.GetString(list));
        Assert.Contains(json.RootElement.GetProperty("Abs").EnumerateArray(),
            entry => entry.GetProperty("Name").GetString() == "ui/templates/common/plate");
    }
}
