/*
 * Adds the notes of one instrument to a recording as sums of sine tones and filtered noise. Play
 * draws how far a note strays, then hands each tone to PlayTone and each noise to PlayNoise; both
 * shape it with an Envelope of their own and place it with Sides. They add to what the recording
 * holds, so notes may overlap. Chance comes from the one Random in order of the calls, so the same
 * seed and notes give the same sound, and a change in that order gives another.
 */
namespace Tolvan.Content.Sounds;

/// <summary>Plays the notes of one instrument into a recording.</summary>
internal sealed class Player(Instrument instrument, Recording recording, Random random)
{
    /// <summary>Frames between changes of the pitch.</summary>
    private const int ShiftStep = 16;

    private readonly int _rate = recording.Rate;

    /// <param name="loose">How far a take strays in time and strength, 0..1.</param>
    public void Play(Note note, float loose)
    {
        // At loose 1 a note comes up to 12 ms late and loses up to 30 % of its level. Both numbers
        // are drawn even at loose 0, so the sequence of chance doesn't shift.
        var start = (int)((note.Start + loose * 0.012f * random.NextSingle()) * _rate);
        var level = note.Level * (1 - loose * 0.3f * random.NextSingle());
        foreach (var tone in instrument.Tones)
            if (instrument.Width == 0)
                PlayTone(tone, note, start, level, note.Pan, 0);
            else
            {
                // Width is the distance of the two copies in hundredths of a half-tone; each goes
                // half of it away from the true pitch.
                PlayTone(tone, note, start, level * 0.6f, note.Pan - 0.6f, -instrument.Width / 200);
                PlayTone(tone, note, start, level * 0.6f, note.Pan + 0.6f, instrument.Width / 200);
            }
        foreach (var noise in instrument.Noises)
            PlayNoise(noise, note, start, level);
    }

    private void PlayTone(Tone tone, Note note, int start, float level, float pan, float detune)
    {
        var frequency = note.Frequency * tone.Pitch * MathF.Pow(2, detune / 12);
        if (frequency > _rate * 0.45f)
            return; // It would come back as a false low one.
        var (left, right) = Sides(pan, level * tone.Level);
        var (bend, vibrato) = (instrument.Bend, instrument.Vibrato);
        var envelope = new Envelope(instrument, tone, note.Seconds, _rate);
        // Cuts the tone at the end of the recording; a start beyond it gives a negative count, and
        // the loop doesn't run.
        var frames = Math.Min(envelope.Frames, recording.Frames - start);
        // Wide copies begin at chance phases, so that they don't start in step; others begin at
        // sine 0, without a click.
        var (sine, cosine) = Math.SinCos(instrument.Width > 0 ? Math.Tau * random.NextDouble() : 0);
        // Instead of a sine for each frame, the pair is turned by a fixed angle: 440 Hz at 32000
        // frames a second is about 0.086 radians.
        var (turnSine, turnCosine) = Math.SinCos(Math.Tau * frequency / _rate);
        var bent = (int)(bend.Seconds * _rate);
        for (var i = 0; i < frames; i++)
        {
            if ((i < bent || vibrato.Depth > 0) && i % ShiftStep == 0)
            {
                var time = (float)i / _rate;
                // The bend dies with the square of the time left, so halfway a quarter of it
                // remains; the vibrato swells over the first half second.
                var rest = i < bent ? 1 - time / bend.Seconds : 0;
                var shift = bend.HalfTones * rest * rest
                    + vibrato.Depth * Math.Min(1, time * 2) * MathF.Sin(MathF.Tau * vibrato.Rate * time);
                (turnSine, turnCosine) = Math.SinCos(Math.Tau * frequency * MathF.Pow(2, shift / 12) / _rate);
            }
            (sine, cosine) = (sine * turnCosine + cosine * turnSine, cosine * turnCosine - sine * turnSine);
            var value = envelope.Next() * (float)sine;
            recording.Left[start + i] += left * value;
            recording.Right[start + i] += right * value;
        }
    }

    /// <summary>Chance values through a narrow filter.</summary>
    private void PlayNoise(Tone noise, Note note, int start, float level)
    {
        var (left, right) = Sides(note.Pan, level * noise.Level);
        // A noise's Pitch is in hertz, not a multiple of the note's. The cap at a sixth of the
        // rate keeps pull at 2 * sin(30°) = 1 or less, as this filter runs away when it is much
        // higher.
        var pull = 2 * MathF.Sin(MathF.PI * Math.Min(noise.Pitch, _rate / 6f) / _rate);
        var (low, band) = (0f, 0f);
        var envelope = new Envelope(instrument, noise, note.Seconds, _rate);
        for (var i = 0; i < envelope.Frames && start + i < recording.Frames; i++)
        {
            low += pull * band;
            band += pull * (random.NextSingle() * 2 - 1 - low - 0.8f * band);
            // Next steps the envelope once a frame and must come before Value, which gives the
            // right side the same strength.
            recording.Left[start + i] += left * band * envelope.Next();
            recording.Right[start + i] += right * band * envelope.Value;
        }
    }

    private static (float Left, float Right) Sides(float pan, float level)
    {
        // Keeps the power equal across the middle: pan 0 gives each side 0.71, -1 all to the left.
        // Wide copies can ask for more than 1, hence the clamp.
        var angle = (Math.Clamp(pan, -1, 1) + 1) * MathF.PI / 4;
        return (MathF.Cos(angle) * level, MathF.Sin(angle) * level);
    }
}
