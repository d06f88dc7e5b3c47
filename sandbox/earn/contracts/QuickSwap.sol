// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

import "./Till.sol";

/// Exchanges two assets at rates of its own.
contract QuickSwap is Till {
    address public immutable baseTokenAddress;
    address public immutable quoteTokenAddress;
    /// Base units that are given for 10^decimals of those that come.
    uint256 public immutable buyRate;
    uint256 public immutable buyRateDecimals;
    uint256 public immutable sellRate;
    uint256 public immutable sellRateDecimals;

    event LogTokenSwap(
        address indexed _userAddress,
        address indexed _userSentTokenAddress,
        uint256 _userSentTokenAmount,
        address indexed _userReceivedTokenAddress,
        uint256 _userReceivedTokenAmount
    );

    constructor(
        address _baseTokenAddress,
        address _quoteTokenAddress,
        uint256 _buyRate,
        uint256 _buyRateDecimals,
        uint256 _sellRate,
        uint256 _sellRateDecimals
    ) payable {
        baseTokenAddress = _baseTokenAddress;
        quoteTokenAddress = _quoteTokenAddress;
        buyRate = _buyRate;
        buyRateDecimals = _buyRateDecimals;
        sellRate = _sellRate;
        sellRateDecimals = _sellRateDecimals;
    }

    function swapToken(address offered, uint256 amount) external payable returns (bool) {
        bool isBuy = offered == quoteTokenAddress;
        require(isBuy || offered == baseTokenAddress, "The asset is not in the pair");
        address received = isBuy ? baseTokenAddress : quoteTokenAddress;
        uint256 given = isBuy
            ? (amount * buyRate) / 10 ** buyRateDecimals
            : (amount * sellRate) / 10 ** sellRateDecimals;
        take(offered, amount);
        give(received, given);
        emit LogTokenSwap(msg.sender, offered, amount, received, given);
        return true;
    }
}
