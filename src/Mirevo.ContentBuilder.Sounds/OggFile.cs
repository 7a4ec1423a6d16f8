using OggVorbisEncoder;

namespace Mirevo.ContentBuilder;

static class OggFile
{
    const int Block = 4096;

    /// <summary>So many samples at the beginning serve the decoder to start up and are never heard.</summary>
    const int Lead = 1024;

    /// <summary>
    /// A loop in Vorbis, which knows only whole blocks: the ring is written a little further than once round, and the tag
    /// LOOPLENGTH tells after how many samples a player goes back to the first one.
    /// </summary>
    public static byte[] WriteLoop(float[][] sides, float quality)
    {
        var length = sides[0].Length;
        var info = VorbisInfo.InitVariableBitRate(sides.Length, Synth.Rate, quality);
        var comments = new Comments();
        comments.AddTag("LOOPLENGTH", length.ToString(System.Globalization.CultureInfo.InvariantCulture));

        var target = new MemoryStream();
        var ogg = new OggStream(1);
        ogg.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        ogg.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(comments));
        ogg.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(force: true);

        var state = ProcessingState.Create(info);
        var block = sides.Select(_ => new float[Block]).ToArray();
        for (var at = -Lead; at < length + Block; at += Block)
        {
            for (var side = 0; side < sides.Length; side++)
                for (var n = 0; n < Block; n++)
                    block[side][n] = sides[side][(at + n + length) % length];
            state.WriteData(block, Block);
            WritePackets();
        }
        state.WriteEndOfStream();
        WritePackets();
        WritePages(force: true);
        return target.ToArray();

        void WritePackets()
        {
            while (!ogg.Finished && state.PacketOut(out var packet))
            {
                ogg.PacketIn(packet);
                WritePages(force: false);
            }
        }

        void WritePages(bool force)
        {
            while (ogg.PageOut(out var page, force))
            {
                target.Write(page.Header);
                target.Write(page.Body);
            }
        }
    }
}
