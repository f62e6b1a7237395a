#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux
#:property PublishAot=false

// Puts the four pictures that postcard.visit takes on one card for the README, the park above the others:
//     bash .ci/run tests/Visits/postcard.visit && dotnet run docs/postcard.cs
using SkiaSharp;

const int Width = 1440, Gap = 12, Small = (Width - 2 * Gap) / 3;

using var card = new SKBitmap(Width, Width * 9 / 16 + Gap + Small * 9 / 16);
using var canvas = new SKCanvas(card);
canvas.Clear(SKColors.White);
Put(1, 0, 0, Width);
for (int i = 0; i < 3; i++) Put(i + 2, i * (Small + Gap), Width * 9 / 16 + Gap, Small);
using var file = File.Create("docs/postcard.jpg");
card.Encode(file, SKEncodedImageFormat.Jpeg, quality: 82);

void Put(int number, float x, float y, float width)
{
    using var picture = SKImage.FromEncodedData($"artifacts/ci/postcard/{number}.png");
    canvas.DrawImage(picture, SKRect.Create(x, y, width, width * 9 / 16), new SKSamplingOptions(SKCubicResampler.Mitchell));
}
